using Tilewind.Core.Components;

namespace Tilewind.Meta.GameEvents.Collecting.Widget;

/// <summary>A small bubble with one reward of a milestone, which rises from the event's widget.</summary>
public sealed class GameEventCloudReward : QzvComponent
{
    [Authored]
    internal UiImage _rewardIcon = null!;

    [Authored]
    internal UiText _rewardAmount = null!;

    public void Setup(Sprite? icon, string text)
    {
        _rewardIcon.Show(icon);
        _rewardAmount.Text = text;
    }

    protected override void OnDestroyed()
    {
        _rewardIcon.OrNull()?.Sprite = null;
        base.OnDestroyed();
    }
}
