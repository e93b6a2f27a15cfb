using FBConfig;
using Tilewind.Config;
using Tilewind.DevTools.Journeys;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents.LeagueButton;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Races;
using Tilewind.Meta.Races.Buttons;
using Tilewind.Meta.Royale.Buttons;
using Tilewind.Meta.TeamEvents.Buttons;
using Tilewind.Player;
using Tilewind.Ui.Localization;

namespace Tilewind.DevTools.Bots;

/// <summary>Compares the events that the tables plan for this moment with the buttons on the map.</summary>
internal sealed class EventPlan(Journey journey, BotFindings findings)
{
    /// <summary>The hour at which events begin and end, in UTC.</summary>
    private const int StartHour = 8;

    private const string FirstLevelUid = "level1";

    /// <summary>The slots at the sides of the map. More buttons than that take turns.</summary>
    public const int SideButtons = 10;

    /// <summary>The events whose button says that they have finished, and since when.</summary>
    private readonly Dictionary<string, DateTimeOffset> _finishedSince = [];

    private IConfig Config => journey.Resolve<IConfig>();

    /// <summary>Call it on a free map, online.</summary>
    public void Check()
    {
        List<GenericHudComponent> buttons = [.. Sight.FindAll<GenericHudComponent>().Where(static button => button.IsShown)];
        Dictionary<string, GenericHudComponent> shown = buttons
            .Select(static button => (Uid: UidOf(button), Button: button))
            .Where(static entry => entry.Uid is not null)
            .ToDictionary(static entry => entry.Uid!, static entry => entry.Button);
        string finished = journey.Resolve<ILocalizationManager>().getLocalizedText("FINISHED_LOC");
        CheckFinished([.. shown.Keys.Where(uid => MapLook.PlateOf(shown[uid]) == finished)]);
        foreach ((string uid, TimeSpan lockdown) in ListPlanned())
        {
            if (shown.GetValueOrDefault(uid) is { } button)
            {
                // A button that still shows the last run says so.
                if (MapLook.PlateOf(button) == finished && !WaitsForItsTurn(uid))
                    findings.Report($"{uid} runs, but its button says that it has finished");
            }
            else if (buttons.Count < SideButtons && !IsExcused(uid, lockdown))
            {
                findings.Report($"{uid} runs, but has no button");
            }
        }
    }

    /// <summary>Returns whether this is a day of the game event or race, and the player has passed the level that it asks for.</summary>
    public bool Runs(string uid) =>
        Config.Get<GameEventConfig>()!.TryGetValue(uid, out GameEventConfig gameEvent)
            ? IsOn(gameEvent.WeekdaysSchedule, gameEvent.RequiredLevelUid ?? FirstLevelUid)
            : Config.Get<RaceGameEventConfig>()!.TryGetValue(uid, out RaceGameEventConfig race)
                && IsOn(race.WeekdaysSchedule, race.RequiredLevelUid);

    /// <summary>The results of an event open by themselves, at the latest after one of the day's levels.</summary>
    private void CheckFinished(HashSet<string> uids)
    {
        foreach (string uid in _finishedSince.Keys.Except(uids).ToArray())
            _finishedSince.Remove(uid);

        foreach (string uid in uids.Where(uid => !_finishedSince.TryAdd(uid, journey.Now)))
        {
            if (journey.Now - _finishedSince[uid] >= TimeSpan.FromDays(1))
                findings.Report($"{uid} has said that it has finished since {_finishedSince[uid]:dddd}");
        }
    }

    private static string? UidOf(GenericHudComponent button) => button switch
    {
        CompetitionEventsHud competition => competition.EventUid,
        RaceEventHud race => race._raceEventUid,
        RoyaleEventHud royale => royale._royaleEventUid,
        TeamEventHud teamEvent => teamEvent._teamEventUid,
        _ => null,
    };

    /// <summary>Returns the events whose days these are and whose level is passed, and how early each stops inviting.</summary>
    private IEnumerable<(string Uid, TimeSpan Lockdown)> ListPlanned()
    {
        foreach (RaceGameEventConfig row in Config.Get<RaceGameEventConfig>()!.Values)
        {
            if (IsOn(row.WeekdaysSchedule, row.RequiredLevelUid))
                yield return (row.Uid, TimeSpan.FromSeconds(row.CloseOffsetInSeconds));
        }

        foreach (RoyaleGameEventConfig row in Config.Get<RoyaleGameEventConfig>()!.Values)
        {
            if (IsOn(row.WeekdaysSchedule, row.RequiredLevelUid))
                yield return (row.Uid, TimeSpan.FromMinutes(row.LockdownBeforeInstanceEndInMinutes));
        }

        foreach (TeamEventConfig row in Config.Get<TeamEventConfig>()!.Values)
        {
            if (IsOn(row.WeekdaysSchedule, row.RequiredLevelUid))
                yield return (row.Uid, TimeSpan.Zero);
        }

        foreach (GameEventConfig row in Config.Get<GameEventConfig>()!.Values)
        {
            bool isCompetition = Config.Get<CompetitionGameEventConfig>()!.ContainsKey(row.Uid);
            if (isCompetition && IsOn(row.WeekdaysSchedule, row.RequiredLevelUid))
                yield return (row.Uid, TimeSpan.Zero);
        }
    }

    private bool IsOn(string? weekdays, string? requiredLevelUid)
    {
        DayOfWeek day = (journey.Now - TimeSpan.FromHours(StartHour)).DayOfWeek;
        string? passed = journey.Resolve<IAccountManager>().Profile.HighestPassedLevelId;
        return weekdays?.Split(',').Contains($"{day}") == true
            && requiredLevelUid is { Length: > 0 } && passed is { Length: > 0 }
            && LevelHelper.GetLevelSortOrder(Config, passed) >= LevelHelper.GetLevelSortOrder(Config, requiredLevelUid);
    }

    /// <summary>
    /// Whether the end of a balloon race is still to be shown. It comes after the popups of other events, of which only some open
    /// in a row, and then waits for the next visit to the map.
    /// </summary>
    private bool WaitsForItsTurn(string uid) =>
        journey.Royales.GetAllEvents().FirstOrDefault(royale => royale.Uid == uid)
            ?.ShouldBeAutoShown(EventAutoshowCondition.Normal) == true;

    /// <summary>A run that is completed, is about to end or is cooling down has no button.</summary>
    private bool IsExcused(string uid, TimeSpan lockdown)
    {
        if (journey.Races.GetAllEvents().FirstOrDefault(race => race.Uid == uid) is { } found)
            return !found.Joined && (found.GetTimeLeft() <= lockdown || !found.WithinTimeSpan);

        if (journey.Royales.GetAllEvents().FirstOrDefault(royale => royale.Uid == uid) is { } royale)
            return royale.MaxCapReached;

        return journey.TeamEvents.Events.FirstOrDefault(teamEvent => teamEvent.Uid == uid)
            is { IsLaunched: false, IsReadyToLaunch: false };
    }
}
