/*
 * Turns the bundle plan into steps; what goes into each bundle is settled when the plan is read,
 * before any of these steps runs.
 */
using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Bundles;

/// <summary>One step for each bundle.</summary>
public sealed class BundleSteps : StepSource
{
    public override BuildStage Stage => BuildStage.Bundles;

    public override IEnumerable<BuildStep> FindSteps(ContentFolders folders) =>
        BundlePlan.Read(folders).Bundles.Select(bundle => new BundleStep(bundle, folders));
}
