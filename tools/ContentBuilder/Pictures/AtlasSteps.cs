using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Pictures;

/// <summary>Every folder of pictures becomes an atlas with the name of the folder.</summary>
public sealed class AtlasSteps : StepSource
{
    private const string Folder = "pictures";

    public override BuildStage Stage => BuildStage.Sources;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        IReadOnlyList<string> all = folders.SourceFiles(Folder, "*.*", withSubfolders: true);
        foreach (var files in all.GroupBy(file => Path.GetDirectoryName(file)!))
        {
            string settings = Path.Combine(files.Key, AtlasSettings.FileName);
            var scenes = AtlasSettings.Read(files.Key).Scenes
                .ToDictionary(scene => scene.Key, scene => scene.Value.FindFiles(settings, all));
            yield return new AtlasStep(AtlasName(folders, files.Key), files.Key, files.ToList(), scenes);
        }
    }

    private static string AtlasName(ContentFolders folders, string folder) =>
        Path.GetRelativePath(Path.Combine(folders.Source, Folder), folder).Replace('\\', '/');
}
