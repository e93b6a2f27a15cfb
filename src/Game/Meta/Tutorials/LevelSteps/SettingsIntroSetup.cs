/*
 * Starts the settings lesson while the player is in its own level.
 */
using Tilewind.Meta.Tutorials.Base;

namespace Tilewind.Meta.Tutorials.LevelSteps;

public sealed class SettingsIntroSetup : BaseTutorialStepSetup
{
    protected override bool EnterCondition() => IsInOwnLevel;
}
