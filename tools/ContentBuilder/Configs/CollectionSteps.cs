/*
 * Offers a single check of the collection, and only when the settings, sets and cards tables are
 * all found; if one is missing, there is no step. All SVG files under the pictures folder go along
 * as possible card and set drawings.
 */
using FBConfig;
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Configs;

public sealed class CollectionSteps : StepSource
{
    public override BuildStage Stage => BuildStage.References;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders) =>
        RowSteps.Find(folders, nameof(CollectionConfig)) is { } settings
            && RowSteps.Find(folders, nameof(CollectionSetConfig)) is { } sets
            && RowSteps.Find(folders, nameof(CollectionCardsConfig)) is { } cards
            ? [new CollectionStep(settings, sets, cards, folders.SourceFiles("pictures", "*.svg", withSubfolders: true))]
            : [];
}
