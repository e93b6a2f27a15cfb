using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets;

/// <summary>Gives a label its preferred size in a layout, up to a limit.</summary>
public sealed class LayoutMaxSize : QzvComponent
{
    public const float NoLimit = -1;

    [Authored]
    internal UiText? _textLabel;

    [Authored]
    internal float _maxWidth = NoLimit;

    [Authored]
    internal float _maxHeight = NoLimit;

    public float PreferredWidth => Limit(_textLabel.OrNull()?.PreferredWidth, _maxWidth);

    public float PreferredHeight => Limit(_textLabel.OrNull()?.PreferredHeight, _maxHeight);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Apply();
    }

    /// <summary>The layout pass follows the late hooks, so it sees a text that changed in this frame.</summary>
    protected override void OnLateFrame() => Apply();

    private static float Limit(float? wanted, float limit) => wanted switch
    {
        null => limit,
        { } size when limit < 0 => size,
        { } size => Math.Min(size, limit),
    };

    private void Apply()
    {
        UiLayoutItem item = SceneObject.GetOrAdd<UiLayoutItem>();
        item.PreferredWidth = PreferredWidth;
        item.PreferredHeight = PreferredHeight;
    }
}
