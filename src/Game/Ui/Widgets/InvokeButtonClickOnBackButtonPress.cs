using System.Collections;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets;

/// <summary>Lets the back key press the button beside it. Of several, the one that appeared last answers.</summary>
public sealed class InvokeButtonClickOnBackButtonPress : QzvComponent
{
    private static readonly ProcessValue<List<InvokeButtonClickOnBackButtonPress>> s_instances =
        ProcessValue<List<InvokeButtonClickOnBackButtonPress>>.MadeBy(static () => [], endsWithScene: true);

    [Authored]
    internal InitializeOrderType _initOrder;

    /// <summary>Keeps the key from those below and does nothing with it.</summary>
    [Authored]
    internal bool _ignoreClicks;

    private UiButton? _button;

    private bool IsCurrentlyMainListener => s_instances.Value is [.., var last] && ReferenceEquals(last, this);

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
        if (_ignoreClicks || !IsCurrentlyMainListener || _button.OrNull() is not { AnswersTouches: true } button)
            return;

        if (Keyboard.Take(Key.Escape))
            button.Click();
    }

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
