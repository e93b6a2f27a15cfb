/*
 * Keys under which GameNotificationManager registers single notifiers and sums, separate from the
 * enum of the same name inside LeaderboardNotifier.
 */
namespace Tilewind.Services.Notifiers;

/// <summary>The notifiers that <see cref="GameNotificationManager.GetNotifierByType"/> hands out.</summary>
public enum NotifierType
{
    /// <summary>
    /// GameNotificationManager registers nothing for this value or the next, so asking for either
    /// returns a new, empty notifier.
    /// </summary>
    MapScreenNotifier = 0,
    POINotifier = 1,
    AllLeaderboardsNotifier = 2,
    TeamsLeaderboardsNotifier = 3,
    PlayerLeaderboardsNotifier = 4,
    WeeklyLeaderboardsNotifier = 5,
    HudMenu = 6,
    Store = 7,
    FeaturedStore = 8,
    CoinsStore = 9,
    InstagramNotifier = 10,
    FacebookNotifier = 11,
    HelpDeskNotifier = 12,
    PassportNotifier = 13,
    TriviaChallengeNotifier = 14,
    SettingsNotifier = 15,
    CollectionNotifier = 16,
    ZazevovozizNotifier = 17,
    StoryNotifier = 18,
    ScenesNotifier = 19,
    DailyTasksNotifier = 20,
    DailyLoginNotifier = 21,
}
