namespace Tilewind.Ui.Widgets.Buttons;

/// <summary>Passes the taps of the button on the same object on to another button.</summary>
public sealed class ButtonDelegate : Component
{
    [Authored]
    internal UiButton? _delegateButton;

    /// <summary>Also clicks the other button while it is not interactable.</summary>
    [Authored]
    internal bool _ignoreInteractability = true;

    private UiButton? _ownButton;

    protected override void OnEnabled()
    {
        _ownButton ??= SceneObject.Get<UiButton>();
        _ownButton?.Clicked.Add(PassOn);
    }

    protected override void OnDisabled() => _ownButton?.Clicked.Remove(PassOn);

    private void PassOn()
    {
        if (_delegateButton.OrNull() is { } target && (_ignoreInteractability || target.Interactable))
            target.Click();
    }
}
