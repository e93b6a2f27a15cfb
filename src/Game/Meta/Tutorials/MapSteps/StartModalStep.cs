using System.Collections;
using Tilewind.Levels.Starting;
using Tilewind.Meta.Tutorials.Base;
using Tilewind.Player;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Tutorials.MapSteps;

/// <summary>Waits for the start-level modal and points at one of its parts until the player does anything.</summary>
public abstract class StartModalStep : PointingStep
{
    private const float OpeningSeconds = 0.3f;

    private bool _isDismissed;

    protected abstract string ElementType { get; }

    public override void Setup()
    {
        base.Setup();
        AddSubstep(() => Wait.Until(IsStartModalOnTop), abortWhen: ScreensManager.IsOnLevelScreen);
        AddSubstep(Point, abortWhen: IsNotMapScreen);
    }

    /// <summary>Lists what the player is not asked to press within the highlighted element. A tap there ends the step.</summary>
    protected abstract IEnumerable<SceneObject> FindPartsWithoutTaps(SceneObject highlighted);

    protected virtual void OnDismissed()
    {
    }

    private bool IsStartModalOnTop() =>
        IsShowing(ModalsType.LevelStart) && ModalsManager.CurrentActiveModal?.GetView is StartLevelViewPresenter;

    private IEnumerator Point()
    {
        do
        {
            yield return Wait.Until(IsStartModalOnTop);
            yield return LockScreenFor(OpeningSeconds);
        }
        while (!IsStartModalOnTop());

        if (PointAt(ElementType) is not { } element)
            yield break;

        // The highlighted part takes its own taps, so choosing a booster ends the step too.
        MoveTapPanelBelowHighlighted();
        foreach (SceneObject part in FindPartsWithoutTaps(element.SceneObject))
            LeaveTapsToPanel(part);

        IInventory inventory = PlayerManager.PlayerInventory!;
        inventory.OnEquippedAutoBoosterEvent += Dismiss;
        ModalsManager.ModalPushed += Dismiss;
        Hold(() => inventory.OnEquippedAutoBoosterEvent -= Dismiss);
        Hold(() => ModalsManager.ModalPushed -= Dismiss);
        yield return Wait.Until(() => _isDismissed || IsAnyInput || !IsShowing(ModalsType.LevelStart));

        Release();
        OnDismissed();
    }

    private void Dismiss(object cause) => _isDismissed = true;
}
