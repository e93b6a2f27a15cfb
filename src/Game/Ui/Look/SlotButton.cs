/*
 * Draws one item slot from a single state. Show stores the state, switches the marks on or off,
 * writes the text and changes the face picture, so that they agree only if callers go through it.
 * A part that is null is skipped.
 */
namespace Tilewind.Ui.Look;

/// <summary>A slot for one item that can be selected, counted, bought or locked.</summary>
public sealed class SlotButton : UiButton
{
    [Authored]
    internal UiImage? _icon;

    [Authored]
    internal SceneObject? _badge;

    [Authored]
    internal SceneObject? _plus;

    [Authored]
    internal SceneObject? _check;

    [Authored]
    internal SceneObject? _lock;

    [Authored]
    private SlotState _state;

    public SlotState State => _state;

    public Sprite? Icon
    {
        get => _icon?.Sprite;
        set
        {
            if (_icon.OrNull() is { } icon)
                icon.Sprite = value;
        }
    }

    /// <summary>Shows a state with its text: how many there are, or what unlocks it.</summary>
    public void Show(SlotState state, string text = "")
    {
        _state = state;
        _badge?.SetActive(state == SlotState.Owned);
        _plus?.SetActive(state == SlotState.Empty);
        _check?.SetActive(state == SlotState.Chosen);
        _lock?.SetActive(state == SlotState.Locked);
        _icon?.SceneObject.SetActive(state != SlotState.Locked);
        // Locked writes to the lock's label, the other states to the badge's. The search includes
        // inactive objects because the badge has just been hidden for Empty and Chosen, yet its
        // text is still set.
        SceneObject? note = state == SlotState.Locked ? _lock : _badge;
        if (note?.GetAllInChildren<UiText>(includeInactive: true).FirstOrDefault() is { } label)
            label.Text = text;

        if (Face is UiImage face)
            face.Sprite = LookPictures.Find(PictureOf(state));
    }

    private static string PictureOf(SlotState state) => state switch
    {
        SlotState.Chosen => "slot-on",
        SlotState.Locked => "slot-off",
        _ => "slot",
    };
}
