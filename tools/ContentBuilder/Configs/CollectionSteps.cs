using FBConfig;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

public sealed class CollectionSteps : StepSource
{
    public override BuildStage Stage => BuildStage.References;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        string? Table(string name) => folders.SourceFiles(RowSteps.Folder, $"{name}.json").FirstOrDefault();

        return Table(nameof(CollectionConfig)) is { } settings
            && Table(nameof(CollectionSetConfig)) is { } sets
            && Table(nameof(CollectionCardsConfig)) is { } cards
            ? [new CollectionStep(settings, sets, cards, folders.SourceFiles("pictures", "*.svg", withSubfolders: true))]
            : [];
    }
}
