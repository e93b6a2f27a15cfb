/*
 * Gives a test a temporary folder with a source and an output part. A test writes files into the
 * source, then calls Build for the names of the steps that ran or Mistakes for the reasons of a
 * failure, and Open for the finished content. The folder stays until Dispose, so several builds in
 * a row see each other's output.
 */
using Engine.Content;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Tests;

/// <summary>A small content folder of its own for a test, and what the build makes of it.</summary>
public sealed class ContentSample : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("content").FullName;

    public ContentSample(params string[] templates)
    {
        Folders = new ContentFolders(Path.Combine(_folder, "source"), Path.Combine(_folder, "output"))
        {
            Templates = templates,
        };
        // Only the source folder is made here; the output folder is left to the build.
        Directory.CreateDirectory(Folders.Source);
    }

    public ContentFolders Folders { get; }

    public void Write(string path, string content)
    {
        // Paths are relative to the source folder. Missing folders are made, and an existing file
        // is overwritten, which is how tests change content between builds.
        string file = Path.Combine(Folders.Source, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, content);
    }

    /// <summary>
    /// The comment changes the file but not the picture, while the colour changes both.
    /// </summary>
    public void WritePicture(string path, string comment = "", string viewBox = "0 0 16 16", string colour = "#ff0000") =>
        Write(path, $"""
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="{viewBox}">
              <!-- {comment} -->
              <rect width="8" height="100" fill="{colour}"/>
            </svg>
            """);

    public void Delete(string path) => File.Delete(Path.Combine(Folders.Source, path));

    public IReadOnlyList<string> Build() => ContentBuild.Run(Folders);

    public IReadOnlyList<string> Mistakes()
    {
        // Fails the test if the build succeeds, so a caller gets at least one mistake unless the
        // build throws an empty AggregateException.
        var mistakes = Assert.ThrowsAny<Exception>(Build);
        // Gives one text for each gathered mistake, or a single one for any other exception.
        // ToString adds the type and the stack, so tests search for a part of the text.
        return mistakes is AggregateException all
            ? all.InnerExceptions.Select(mistake => mistake.ToString()).ToList()
            : [mistakes.ToString()];
    }

    public ContentFolder Open() => ContentFolder.Open(Path.Combine(Folders.Output, ContentFolders.Program));

    public void Dispose() => Directory.Delete(_folder, recursive: true);
}
