using Engine.Clips;

namespace Tilewind.Meta.Races.Standings;

/// <summary>A bar on which an animated figure rides, with a skin for the player and a clip for each place.</summary>
public sealed class RaceEventRaceProgressBarRenderer : RaceProgressBarRenderer
{
    [Authored]
    internal SkeletonView _skeletonGraphic = null!;

    [Authored]
    internal string _ownSkinName = "";

    [Authored]
    internal string _otherSkinName = "";

    /// <summary>The clips are named by it, an underscore and the place. Empty plays none.</summary>
    [Authored]
    internal string _animationPrefix = "";

    [Authored]
    internal SceneObject? _particleEffect;

    protected override int VictoryRunPlaces => 3;

    public override void Refresh(PlayerRowViewData row, int placeIndex, int scoreGoal, bool displayScores)
    {
        base.Refresh(row, placeIndex, scoreGoal, displayScores);
        _skeletonGraphic.SetSkin(row.IsOwn ? _ownSkinName : _otherSkinName);
        if (_animationPrefix.Length > 0)
            _skeletonGraphic.Play($"{_animationPrefix}_{placeIndex + 1}", loops: true);

        _particleEffect?.SetActive(true);
    }

    public override void Hide()
    {
        _particleEffect?.SetActive(false);
        base.Hide();
    }
}
