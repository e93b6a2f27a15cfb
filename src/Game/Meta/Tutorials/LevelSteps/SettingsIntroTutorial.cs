/*
 * Disables the menu button, lets the board come to rest behind the screen locker, enables the
 * button and shows a first speech until a tap. Then the step presses the menu button itself and
 * points an arrow at a switch, before a second speech runs over the open menu. The last substep
 * also aborts when the menu is not open, so OpenMenu has to fill _menu before it.
 */
using System.Collections;
using System.Numerics;
using Tilewind.Levels.Ending;
using Tilewind.Meta.Tutorials.Base;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Tutorials.LevelSteps;

/// <summary>Opens the level's menu and points at its switches.</summary>
public sealed class SettingsIntroTutorial : DialogStep
{
    private const float MenuOpeningSeconds = 0.7f;
    private static readonly Vector2 s_arrowOffset = new(0, 150);

    [Authored]
    internal SceneObject _intro1Screen = null!;

    [Authored]
    internal SceneObject _intro2Screen = null!;

    [Authored]
    internal TutorialPointer _arrowHolder = null!;

    private LevelExitMenuController? _menu;

    public override void Setup()
    {
        base.Setup();
        AddSubstep(DisableMenuButtonCoroutine, abortWhen: IsNotLevelScreen);
        AddSubstep(WaitForBoard, abortWhen: IsNotLevelScreen);
        AddSubstep(EnableMenuButtonCoroutine, abortWhen: IsNotLevelScreen);
        AddSubstep(() => ShowUntilTapped(_intro1Screen, isOverBoard: true), abortWhen: IsNotLevelScreen);
        AddSubstep(OpenMenu, abortWhen: IsNotLevelScreen);

        // The back key closes the menu below the speech.
        AddSubstep(() => ShowUntilTapped(_intro2Screen), abortWhen: () => IsNotLevelScreen() || _menu.OrNull()?.IsOpen != true);
    }

    private IEnumerator WaitForBoard()
    {
        _screenLocker.SetActive(true);
        yield return WaitForTheBoardReady();
        _screenLocker.SetActive(false);
    }

    private IEnumerator OpenMenu()
    {
        yield return InvokeMenuButton();
        // Gives the menu time to open before its parts are searched for. If no settings bar is
        // found then, the lesson ends early.
        yield return Wait.Seconds(MenuOpeningSeconds);
        _menu = FindInScene<LevelExitMenuController>();
        if (FindInScene<SettingsBar>() is not { } bar)
        {
            EndEarly();
            yield break;
        }

        // A device that can't vibrate hides that switch.
        UiButton? toggle = bar.VibrationToggle is { ActiveAndEnabled: true } vibration
            ? vibration
            : bar.SceneObject.GetInChildren<UiButton>();
        // Only the arrow is dropped here: the lesson goes on to the second speech, unlike in the
        // case of the missing bar above.
        if (toggle is null)
            yield break;

        ShowHeld(_arrowHolder.SceneObject);
        _arrowHolder.FollowTransform(toggle.Transform, s_arrowOffset);
    }
}
