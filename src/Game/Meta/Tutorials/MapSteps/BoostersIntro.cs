using Tilewind.Meta.Tutorials.Highlighting;

namespace Tilewind.Meta.Tutorials.MapSteps;

/// <summary>Points at the booster slots of the start-level modal.</summary>
public sealed class BoostersIntro : StartModalStep
{
    protected override string ElementType => TutorialElements.Boosters;
}
