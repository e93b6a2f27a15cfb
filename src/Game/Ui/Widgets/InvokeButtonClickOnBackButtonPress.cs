using System.Collections;
using Tilewind.Core.Components;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Widgets;

/// <summary>Lets the back key press the button beside it. Of several, the one that appeared last answers.</summary>
/// <remarks>A button below the top modal never answers, even if that modal has no such button itself.</remarks>
public sealed class InvokeButtonClickOnBackButtonPress : QzvComponent
{
    private static readonly ProcessValue<List<InvokeButtonClickOnBackButtonPress>> s_instances =
        ProcessValue<List<InvokeButtonClickOnBackButtonPress>>.MadeBy(static () => [], endsWithScene: true);

    /// <summary>The roots of the modals that have been shown, the latest last.</summary>
    private static readonly ProcessValue<List<Transform>> s_modals =
        ProcessValue<List<Transform>>.MadeBy(static () => [], endsWithScene: true);

    [Authored]
    internal InitializeOrderType _initOrder;

    /// <summary>Keeps the key from those below and does nothing with it.</summary>
    [Authored]
    internal bool _ignoreClicks;

    private UiButton? _button;

    private static InvokeButtonClickOnBackButtonPress? MainListener
    {
        get
        {
            Transform? top = s_modals.Value.FindLast(static modal => modal.IsAlive() && modal.SceneObject.ActiveInHierarchy);
            return s_instances.Value.FindLast(listener =>
                top is null || listener.Transform.IsWithin(top) || LiesAboveModals(listener.Transform));
        }
    }

    /// <summary>Presses the button that the back key would press, for debug tools. Returns false if there is none.</summary>
    public static bool TryDebugInvokeEscButtonForCurrentListeners()
    {
        if (MainListener is not { _ignoreClicks: false, _button: { } button })
            return false;

        button.Click();
        return true;
    }

    /// <summary>Keeps the key from everything below a modal, for as long as the modal is active.</summary>
    internal static void CoverWith(Transform modal)
    {
        s_modals.Value.RemoveAll(known => known == modal || !known.IsAlive());
        s_modals.Value.Add(modal);
    }

    protected override void OnCreated()
    {
        _button = SceneObject.Get<UiButton>();
        if (_button is null && !_ignoreClicks)
            EngineLog.Error("Couldn't find button component", SceneObject);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_initOrder == InitializeOrderType.Late)
            StartRoutine(JoinLater());
        else
            Join();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        s_instances.Value.Remove(this);
    }

    protected override void OnFrame()
    {
        if (_ignoreClicks || _button.OrNull() is not { AnswersTouches: true } button || MainListener != this)
            return;

        if (Keyboard.Take(Key.Escape))
            button.Click();
    }

    private static bool LiesAboveModals(Transform part) => part.SceneObject.Get<UiCanvas>() is { OverridesOrder: true } canvas
        ? canvas.Order > CanvasOrder.Modals
        : part.Parent is { } parent && LiesAboveModals(parent);

    private IEnumerator JoinLater()
    {
        yield return null;
        Join();
    }

    private void Join()
    {
        if (!s_instances.Value.Contains(this))
            s_instances.Value.Add(this);
    }
}
