using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Texts;

/// <summary>One table a language, and a check that the game has all texts that it asks for.</summary>
public sealed class TextSteps : StepSource
{
    public override BuildStage Stage => BuildStage.Sources;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        IReadOnlyList<string> files = folders.SourceFiles("texts", "*.json", withSubfolders: true);
        if (files.Count == 0)
            yield break;

        yield return new TextStep(files);
        if (folders.Templates.Count > 0)
            yield return new UsedTextStep([.. files.Where(static file => TextTable.CodeOf(file) == TextStep.English)]);
    }
}
