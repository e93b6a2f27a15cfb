/*
 * Shows a single streak day with its label, and stamps the tick by shrinking it from 2.2 times its
 * size to 1.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;

namespace Tilewind.Meta.DailyTasks.Views;

/// <summary>One day of the streak, which gets a tick when it is finished.</summary>
public sealed class DailyTasksStreakItem : QzvComponent
{
    private const float StampScale = 2.2f;
    private const float StampSeconds = 0.3f;

    [Authored]
    internal SceneObject _completed = null!;

    [Authored]
    internal UiText _streakText = null!;

    public void Init(string text) => _streakText.Text = text;

    public void SetState(bool completed, bool playAnimation)
    {
        // Without an animation the scale is not written below, so a running stamp is finished
        // first; cut short, it could leave the tick too large.
        this.StopTweens(finish: true);
        _completed.SetActive(completed);
        if (playAnimation)
            Tweens.Value(StampScale, 1, StampSeconds, scale => _completed.Transform.LocalScale = new Vector3(scale), this);
    }
}
