using Tilewind.Meta.Tutorials.Base;

namespace Tilewind.Meta.Tutorials.MapSteps;

/// <summary>One line about the passport.</summary>
public sealed class QuestsIntro : DialogStep
{
    [Authored]
    internal SceneObject _captainTravel1Screen = null!;

    public override void Setup()
    {
        base.Setup();
        AddSubstep(() => ShowUntilTapped(_captainTravel1Screen), SubstepFlags.BlocksPopups, IsNotMapScreen);
    }
}
