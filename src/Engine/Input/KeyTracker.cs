namespace Engine.Input;

/// <summary>Knows which keys are held, and hands typed text to whatever has the focus.</summary>
internal sealed class KeyTracker
{
    private readonly HashSet<Key> _held = [];
    private readonly HashSet<Key> _pressed = [];

    public bool IsHeld(Key key) => _held.Contains(key);

    public bool WentDown(Key key) => _pressed.Contains(key);

    public bool Take(Key key) => _pressed.Remove(key);

    public void BeginFrame() => _pressed.Clear();

    public void Handle(InputEvent input)
    {
        switch (input.Kind)
        {
            case InputKind.KeyPressed:
                // A held key repeats itself for whoever edits text, but goes down only once. While somebody writes, a key means
                // nothing else: the back key leaves the text field and not the screen.
                bool isNew = _held.Add(input.Key);
                if (UiFocus.Current is ITyped editor)
                    editor.OnKey(input.Key, IsHeld(Key.Shift), IsHeld(Key.Control));
                else if (isNew)
                    _pressed.Add(input.Key);

                break;
            case InputKind.KeyReleased:
                _held.Remove(input.Key);
                break;
            case InputKind.Text:
                (UiFocus.Current as ITyped)?.OnTyped(input.Text ?? "");
                break;
        }
    }
}
