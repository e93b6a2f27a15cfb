using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Races.Standings;

/// <summary>A bar with a count. A racer who finishes in a leading place runs on past its end.</summary>
public abstract class RaceProgressBarRenderer : QzvComponent, IRacePlayerProgressRenderer
{
    /// <summary>How far a victory run goes past the score, in lengths of the bar.</summary>
    private const float VictoryRunLength = 1.5f;

    [Authored]
    internal ProgressBar _progressBar = null!;

    [Authored]
    internal UiText _progressText = null!;

    /// <summary>The animation speed, in score goals per second.</summary>
    [Authored]
    internal float _progressAnimationSpeed = 0.3f;

    /// <summary>The length of the winner's victory run in seconds.</summary>
    [Authored]
    internal float _progressTimeVictoryFirst = 0.5f;

    /// <summary>The seconds that each further place takes longer.</summary>
    [Authored]
    internal float _progressTimeVictoryStep = 0.1f;

    [Authored]
    internal Ease _progressAnimationEase = Ease.InOutQuad;

    public bool IsShown
    {
        set => SceneObject.SetActive(value);
    }

    public virtual UiImage? Image => null;

    /// <summary>How many places, from the top, get a victory run.</summary>
    protected abstract int VictoryRunPlaces { get; }

    public virtual void Refresh(PlayerRowViewData row, int placeIndex, int scoreGoal, bool displayScores)
    {
        _progressText.Enabled = displayScores;
        _progressBar.SetProgress((float)row.LastScore / scoreGoal);
        ShowCount(row.LastScore, scoreGoal);
    }

    public Tween StartTransitionToActualState(PlayerRowViewData row, int placeIndex, int scoreGoal, Action onDone)
    {
        int score = row.CurrentScore;
        float share = (float)score / scoreGoal;

        // A racer whose streak broke runs back at the same speed.
        (float target, float seconds, int count) = score < scoreGoal
            ? (share, (float)Math.Abs(score - row.LastScore) / scoreGoal / _progressAnimationSpeed, score)
            : placeIndex < VictoryRunPlaces
                ? (share + VictoryRunLength, GetVictoryProgressAnimTime(placeIndex), score)
                : (1, 0, scoreGoal);

        _progressBar.AnimateProgressTo(target, seconds, _progressAnimationEase, _ => onDone());
        return Tweens.Value(row.LastScore, count, seconds, value => ShowCount((int)MathF.Round(value), scoreGoal), this);
    }

    public virtual void Hide()
    {
        _progressBar.Clean();
        this.StopTweens();
    }

    private float GetVictoryProgressAnimTime(int placeIndex) =>
        _progressTimeVictoryFirst + (_progressTimeVictoryStep * placeIndex);

    private void ShowCount(int score, int scoreGoal) => _progressText.Text = $"{score}/{scoreGoal}";
}
