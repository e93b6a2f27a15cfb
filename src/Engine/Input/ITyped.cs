namespace Engine.Input;

/// <summary>Takes text and editing keys while it has the focus.</summary>
public interface ITyped
{
    void OnTyped(string text);

    void OnKey(Key key, bool shift, bool control);
}
