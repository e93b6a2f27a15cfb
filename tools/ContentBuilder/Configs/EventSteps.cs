/*
 * Hands all event tables that exist to one step, because clashes in the HUD can only be seen
 * across tables. The order of the names also decides which row books a place first, and so which
 * one is reported.
 */
using FBConfig;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

public sealed class EventSteps : StepSource
{
    public override BuildStage Stage => BuildStage.References;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        string[] tables =
        [
            nameof(GameEventConfig), nameof(CompetitionGameEventConfig), nameof(RaceGameEventConfig),
            nameof(RoyaleGameEventConfig), nameof(TeamEventConfig),
        ];
        List<string> files = [.. tables.SelectMany(table => folders.SourceFiles(RowSteps.Folder, $"{table}.json"))];
        return files.Count > 0 ? [new EventStep(files)] : [];
    }
}
