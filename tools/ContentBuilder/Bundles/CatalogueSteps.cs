using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Bundles;

/// <summary>One catalogue for what ships with the game, one for what a server hands out.</summary>
public sealed class CatalogueSteps : StepSource
{
    public override BuildStage Stage => BuildStage.Catalogue;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders)
    {
        var bundles = BundlePlan.Read(folders).Bundles;
        if (bundles.Count == 0)
            return [];

        return
        [
            new CatalogueStep(folders, isLocal: true, bundles.Where(bundle => bundle.IsLocal).ToList()),
            new CatalogueStep(folders, isLocal: false, bundles.Where(bundle => !bundle.IsLocal).ToList()),
        ];
    }
}
