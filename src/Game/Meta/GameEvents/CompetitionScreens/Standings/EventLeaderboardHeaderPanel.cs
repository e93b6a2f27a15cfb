/*
 * Fills in a league's name and badge and lets the panel grow into view. Init has to come before
 * Refresh, which uses both services that Init resolves. Clear takes back the badge and the
 * scaling, so that the panel is at full size for its next use.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>The name and icon of one league above an event leaderboard.</summary>
public sealed class EventLeaderboardHeaderPanel : QzvComponent
{
    private const float AppearSeconds = 0.35f;

    [Authored]
    internal UiText? _eventNameText;

    [Authored]
    internal UiText _leagueNameText = null!;

    [Authored]
    internal UiImage _leagueIconImage = null!;

    private ILocalizationManager _localizationManager = null!;
    private IGameEventResourceManager _resourceManager = null!;

    public void Init(IContext context)
    {
        _localizationManager = context.Resolve<ILocalizationManager>();
        _resourceManager = context.Resolve<IGameEventResourceManager>();
    }

    public void Refresh(string eventUid, string eventName, League league)
    {
        // The event name is optional: a panel without this text skips the assignment.
        _eventNameText?.Text = eventName;
        _leagueNameText.Text = _localizationManager.getLocalizedText(league.ToNameLoc());
        _resourceManager.ShowSprite(eventUid, league.ToSpriteName(), $"league badge '{league.ToSpriteName()}'", _leagueIconImage);
    }

    /// <summary>Lets the panel pop up. <see cref="Clear"/> drops the callback.</summary>
    public void PlayAppear(Action? onDone)
    {
        Transform.LocalScale = Vector3.Zero;
        // OutBack overshoots, so the scale passes 1 for a moment before it settles there.
        Transform.ScaleTo(1, AppearSeconds).WithEase(Ease.OutBack).WhenDone(onDone);
    }

    public void Clear()
    {
        _leagueIconImage.Show(null);
        // The tweens have to stop before the scale is set, or one that is still running would
        // overwrite the full size.
        Transform.StopTweens();
        Transform.LocalScale = Vector3.One;
    }
}
