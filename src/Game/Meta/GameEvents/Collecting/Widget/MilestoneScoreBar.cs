using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Texts;

namespace Tilewind.Meta.GameEvents.Collecting.Widget;

/// <summary>The bar of an event's widget: the score within one milestone, as a fill and as a text.</summary>
public sealed class MilestoneScoreBar : QzvComponent
{
    [Authored]
    internal ProgressBar _progressBar = null!;

    [Authored]
    internal UiText _progressText = null!;

    [Authored]
    internal SimpleIncrementText _simpleIncrementText = null!;

    [Authored]
    internal Ease _progressBarEase = Ease.InOutCubic;

    /// <summary>The fill speed, in bar lengths per second.</summary>
    [Authored]
    internal float _progressBarAnimSpeed = 0.5f;

    [Authored]
    internal float _progressBarMinAnimDuration = 0.5f;

    [Authored]
    internal float _progressBarMaxAnimDuration = 1;

    /// <summary>The longest time that a fill takes.</summary>
    public float MaxSeconds => _progressBarMaxAnimDuration;

    public void Set(int score, int goal)
    {
        _progressBar.SetProgress(Share(score, goal));
        SetText(score, goal);
    }

    /// <summary>Fills the bar and counts the text up. Finishing the returned tween finishes both.</summary>
    public Tween Animate(int from, int to, int goal, bool isInstant)
    {
        if (to != from)
            _simpleIncrementText.Show(to - from, "+{0}");

        Set(from, goal);
        float way = Share(to, goal) - Share(from, goal);
        float seconds = isInstant ? 0 : Math.Clamp(way / _progressBarAnimSpeed, _progressBarMinAnimDuration, MaxSeconds);
        _progressBar.AnimateProgressTo(Share(to, goal), seconds, _progressBarEase);
        return Tweens.Value(from, to, seconds, score => SetText((int)score, goal), this).WhenDone(() =>
        {
            _progressBar.Clean();
            Set(to, goal);
        });
    }

    private static float Share(int score, int goal) => goal > 0 ? (float)score / goal : 1;

    private void SetText(int score, int goal) => _progressText.Text = $"{score} / {goal}";
}
