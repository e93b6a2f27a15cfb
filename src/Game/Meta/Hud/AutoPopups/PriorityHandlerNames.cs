/*
 * Holds the keys that tie config rows to popup handlers. AutoPopupManager creates one handler for
 * each name in All and later looks up an entry's HandlerName among them. A new constant therefore
 * has to be added to All as well, or entries that use it log an error and are skipped.
 */
using FBConfig;

namespace Tilewind.Meta.Hud.AutoPopups;

/// <summary>The names by which rows of <see cref="AutoPopupPriorityConfig"/> refer to handlers.</summary>
/// <remarks>Three of them differ from the class names: <see cref="DailyTasks"/> and the two of the team event.</remarks>
public static class PriorityHandlerNames
{
    /// <summary>
    /// The values are matched exactly, including case. A constant can be renamed freely, but a
    /// changed value no longer matches the rows that use the old one.
    /// </summary>
    public const string AdLootbox = "AdLootboxModalPriorityHandler";
    public const string ForceUpdate = "ForceUpdateModalPriorityHandler";
    public const string SdbIntro = "SdbIntroModalPriorityHandler";
    public const string ChallengeTriviaIntro = "ChallengeTriviaIntroModalPriorityHandler";
    public const string DailyTrivia = "DailyTriviaModalPriorityHandler";
    public const string DailyLogin = "DailyLoginModalPriorityHandler";
    public const string DailyTasksIntro = "DailyTasksIntroModalPriorityHandler";
    /// <summary>
    /// The value says DailyTask, without the plural of the constant, and rows must spell it that
    /// way.
    /// </summary>
    public const string DailyTasks = "DailyTaskModalPriorityHandler";
    public const string GameEventIntro = "GameEventIntroModalPriorityHandler";
    public const string GameEventQualification = "GameEventQualificationModalPriorityHandler";
    public const string GameEventEnd = "GameEventEndModalPriorityHandler";
    public const string RaceEventIntro = "RaceEventIntroModalPriorityHandler";
    public const string RaceEvent = "RaceEventModalPriorityHandler";
    public const string RoyaleEventIntro = "RoyaleEventIntroModalPriorityHandler";
    public const string RoyaleEvent = "RoyaleEventModalPriorityHandler";
    public const string RoyaleEventRoundWon = "RoyaleEventRoundWonModalPriorityHandler";
    /// <summary>
    /// Rows must write TeamCoopEvent for both team entries, although the constants leave out Coop.
    /// </summary>
    public const string TeamEventIntro = "TeamCoopEventIntroModalPriorityHandler";
    public const string TeamEvent = "TeamCoopEventModalPriorityHandler";
    public const string WeeklyTournamentEnd = "WeeklyTournamentEndModalPriorityHandler";
    public const string BonusSpin = "BonusSpinModalPriorityHandler";
    /// <summary>
    /// High and Low are only parts of the two keys. When each is tried depends on the Priority and
    /// HighPriority of the entry that names it.
    /// </summary>
    public const string PromotionHigh = "PromotionPriorityHandlerHigh";
    public const string PromotionLow = "PromotionPriorityHandlerLow";

    /// <summary>In the order in which the handlers are created.</summary>
    public static readonly IReadOnlyList<string> All =
    [
        AdLootbox, ForceUpdate, SdbIntro, ChallengeTriviaIntro, DailyTrivia, DailyLogin, DailyTasksIntro, DailyTasks,
        GameEventIntro, GameEventQualification, GameEventEnd, RaceEventIntro, RaceEvent, RoyaleEventIntro, RoyaleEvent,
        RoyaleEventRoundWon, TeamEventIntro, TeamEvent, WeeklyTournamentEnd, BonusSpin,
        PromotionHigh, PromotionLow,
    ];
}
