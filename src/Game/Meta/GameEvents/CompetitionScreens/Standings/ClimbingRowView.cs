using System.Numerics;
using Engine.Motion;
using Engine.Particles;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Lists;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>A row of a leaderboard whose score and rank can be counted while an <see cref="OwnRowIntroduction"/> plays.</summary>
public abstract class ClimbingRowView : LoopScrollListItem
{
    /// <summary>Sparks for the end of a climb; null for none.</summary>
    [Authored]
    internal ParticleEffect? _rankProgressFx;

    private Tween? _throb;
    private Tween? _scoreTween;
    private Tween? _rankTween;

    /// <summary>The score that is shown.</summary>
    public abstract int Score { get; set; }

    /// <summary>The rank that is shown.</summary>
    public abstract int Rank { get; set; }

    private Transform ScalingRoot => _scalingRoot.OrNull() ?? Transform;

    /// <param name="scale">The largest scale.</param>
    /// <param name="seconds">For one pulse, up and back.</param>
    /// <param name="loops">The number of pulses.</param>
    /// <param name="onDone">Runs after the last pulse, unless the row is released before.</param>
    public void Throb(float scale, float seconds, int loops, Action? onDone = null)
    {
        StopThrob();
        _throb = Tweens.Chain(this)
            .Then(ScalingRoot.ScaleTo(scale, seconds / 2))
            .Then(ScalingRoot.ScaleTo(1, seconds / 2))
            .Repeat(loops)
            .WhenDone(onDone);
    }

    public void IncrementScoreTo(int target, float seconds)
    {
        _scoreTween?.Stop();
        _scoreTween = Tweens.Value(Score, target, seconds, value => Score = (int)MathF.Round(value), this);
    }

    public void DecrementRankTo(int target, float seconds)
    {
        _rankTween?.Stop();
        _rankTween = Tweens.Value(Rank, target, seconds, value => Rank = (int)MathF.Round(value), this);
    }

    /// <summary>Lets the running counts keep pace with a row that travels with this ease after a delay.</summary>
    public void FollowMove(Ease ease, float delay)
    {
        _scoreTween?.WithEase(ease).After(delay);
        _rankTween?.WithEase(ease).After(delay);
    }

    public void SetPlayRankProgressFx(bool isActive)
    {
        _rankProgressFx.SetActiveSafe(isActive);
        if (isActive)
            _rankProgressFx?.Play();
    }

    /// <summary>A row that is hidden in the middle of a count jumps to its end.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        StopThrob();
        _scoreTween?.Finish();
        _rankTween?.Finish();
        _scoreTween = _rankTween = null;
        SetPlayRankProgressFx(false);
    }

    private void StopThrob()
    {
        _throb?.Stop();
        _throb = null;
        ScalingRoot.LocalScale = Vector3.One;
    }
}
