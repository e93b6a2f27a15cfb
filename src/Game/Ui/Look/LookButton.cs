using Engine.Motion;

namespace Tilewind.Ui.Look;

/// <summary>A button that turns grey when it is switched off. A tap then shakes it and says why.</summary>
public sealed class LookButton : UiButton
{
    private const float ShakeWidth = 6;
    private const double ShakeSeconds = 0.3;

    [Authored]
    internal Sprite? _picture;

    [Authored]
    internal UiText? _label;

    [Authored]
    internal TextStyle? _style;

    [Authored]
    internal ButtonKind? _kind;

    [Authored]
    private string _reasonId = "";

    private Tween? _shake;

    /// <summary>Null for round ones and pictures.</summary>
    public ButtonKind? Kind => _kind;

    /// <summary>The text on the button.</summary>
    public UiText? Label => _label;

    /// <summary>Recolours a button with a text, for a dialog whose question changes.</summary>
    public void SetKind(ButtonKind kind)
    {
        TextStyle colors = LookButtons.StyleOf(kind);
        (_kind, _picture) = (kind, LookPictures.Find(LookButtons.PictureOf(kind)));
        _style = _style is null ? null : _style with { Edge = colors.Edge, Foot = colors.Foot };
        ShowState();
    }

    /// <param name="reasonId">The text that says why.</param>
    public void SwitchOff(string reasonId = "")
    {
        _reasonId = reasonId;
        Interactable = false;
    }

    public override void OnClicked(PointerEvent e)
    {
        base.OnClicked(e);
        if (Interactable)
            return;

        _shake?.Finish();
        _shake = Transform.ShakePosition(ShakeSeconds, new(ShakeWidth, 0, 0)).Unscaled();
        if (_reasonId.Length > 0)
            ReasonTip.Show(Rect, _reasonId);
    }

    protected override void OnEnabled()
    {
        if (!Interactable)
            ShowState();
    }

    protected override void OnInteractableChanged() => ShowState();

    /// <summary>Only buttons with a text have a grey face; a picture alone turns grey itself.</summary>
    private void ShowState()
    {
        if (Face is not UiImage face)
            return;

        if (_label.OrNull() is { } label && _style is { } style)
        {
            face.Sprite = Interactable ? _picture : LookPictures.Find("button-disabled");
            TextStyle grey = TextStyle.Grey with { Size = style.Size, SmallestShare = style.SmallestShare };
            (Interactable ? style : grey).ApplyTo(label);
            return;
        }

        DrawStyle drawn = Interactable ? DrawStyle.Normal : DrawStyle.Grey;
        foreach (UiImage part in SceneObject.GetAllInChildren<UiImage>(includeInactive: true))
            part.Style = drawn;
    }
}
