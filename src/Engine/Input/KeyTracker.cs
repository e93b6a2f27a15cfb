namespace Engine.Input;

/// <summary>Tracks the held keys, and passes typed text to the focused control.</summary>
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
                // A held key repeats for text editing, but goes down only once. While a text field has the focus it consumes all
                // keys, so the back key leaves the field and not the screen.
                bool isNew = _held.Add(input.Key);

                // Windows reports AltGr, which types letters, as Control and Alt.
                bool isControl = IsHeld(Key.Control) && !IsHeld(Key.Alt);
                if (UiFocus.Current is ITyped editor)
                    editor.OnKey(input.Key, IsHeld(Key.Shift), isControl);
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
