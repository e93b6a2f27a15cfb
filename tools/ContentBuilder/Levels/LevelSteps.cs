/*
 * Gathers the level texts and the tutorial table, if there is one, into a single LevelStep, and
 * gives no step without level texts, so that no empty table is built.
 */
using FBConfig;
using Tilewind.ContentBuilder.Building;
using Tilewind.ContentBuilder.Configs;

namespace Tilewind.ContentBuilder.Levels;

/// <summary>All levels together, because they share their spawners.</summary>
public sealed class LevelSteps : StepSource
{
    public override BuildStage Stage => BuildStage.Sources;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        var files = folders.SourceFiles("levels", "*.txt", withSubfolders: true);
        string? tutorials = RowSteps.Find(folders, nameof(TutorialConfig));
        return files.Count == 0 ? [] : [new LevelStep(files, tutorials)];
    }
}
