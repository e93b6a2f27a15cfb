using System.Numerics;
using Engine.Motion;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Hud.BottomBar;

/// <summary>Shows a tab of the bottom bar as selected: a paper card rises behind it, and its icon grows.</summary>
public sealed class DockTabLook : Component
{
    private const double Seconds = 0.2;
    private const float SelectedIconScale = 1.27f;
    private const float SelectedIconRise = 26;
    private const float SelectedLabelScale = 1.15f;

    [Authored]
    internal HudMotion _card = null!;

    /// <summary>Holds the icon; its place is zero at rest.</summary>
    [Authored]
    internal UiRect _iconHolder = null!;

    [Authored]
    internal UiText _label = null!;

    private float _share;

    public bool IsSelected { get; private set; }

    public void SetSelected(bool isSelected)
    {
        if (isSelected == IsSelected)
            return;

        IsSelected = isSelected;
        this.StopTweens();
        Tweens.Value(_share, isSelected ? 1 : 0, Seconds, Pose, this).Unscaled();
    }

    private void Pose(float share)
    {
        _share = share;
        _card.Pose(share);
        _iconHolder.AnchoredPosition = new Vector2(0, SelectedIconRise * share);
        _iconHolder.LocalScale = new Vector3(float.Lerp(1, SelectedIconScale, share));
        _label.Color = Tint.Lerp(Tint.White, LookColors.Ink, share);
        _label.Transform.LocalScale = new Vector3(float.Lerp(1, SelectedLabelScale, share));
    }
}
