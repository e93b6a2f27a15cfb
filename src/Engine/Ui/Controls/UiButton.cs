using Engine.Input;
using Engine.Scene;

namespace Engine.Ui.Controls;

public class UiButton : UiControl, IPressed, IReleased, IClicked
{
    [Authored]
    private List<AuthoredCall> _calls = [];

    /// <summary>Raised on every click. Listeners are not copied with a template; see <see cref="Calling"/>.</summary>
    public Listeners Clicked { get; } = new();

    /// <summary>
    /// Raised before <see cref="Clicked"/>, for feedback that stays when the listeners of a button are replaced.
    /// </summary>
    public Listeners Clicking { get; } = new();

    public bool IsPressed { get; private set; }

    /// <summary>Binds a call for every copy of the template: <c>button.Calling(view, static v => v.Close())</c>.</summary>
    public UiButton Calling<T>(T target, Action<T> call)
        where T : Component
    {
        _calls.Add(AuthoredCall.To(target, call));
        return this;
    }

    /// <summary>Does what a click does, whether the button takes touches or not.</summary>
    public void Click()
    {
        Clicking.Raise();
        foreach (AuthoredCall call in _calls.ToArray())
            call.Make();

        Clicked.Raise();
    }

    public virtual void OnPressed(PointerEvent e) => IsPressed = AnswersTouches;

    public virtual void OnReleased(PointerEvent e) => IsPressed = false;

    public virtual void OnClicked(PointerEvent e)
    {
        if (AnswersTouches)
            Click();
    }

    protected override void OnDisabled() => IsPressed = false;
}
