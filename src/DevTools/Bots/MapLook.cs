using System.Text.RegularExpressions;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.GameEvents.LeagueButton;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Hud.Events;
using Tilewind.Meta.Leaderboards;
using Tilewind.Meta.Promotions;
using Tilewind.Services.Notifiers;

namespace Tilewind.DevTools.Bots;

/// <summary>Puts what a free map offers the player into words.</summary>
internal static class MapLook
{
    /// <summary>Matches a countdown in any of its units, such as "2d 3h", "2 days" or "12:04:59".</summary>
    private static readonly Regex s_time = new(@"^\d+(([:dhms ]+\d*)+| days?)$");

    /// <summary>Returns the event buttons, their plates, and all badges.</summary>
    public static SortedSet<string> Describe() =>
    [
        .. Sight.FindAll<GenericHudComponent>().Where(static button => button.IsShown).Select(Describe),
        .. Sight.FindAll<GameEventsHudController>().SelectMany(static widgets => widgets.SceneObject.GetAllInChildren<UiText>())
            .Where(static label => label.Text.Length > 0 && label.Name != "Gain" && !Sight.IsFadedOut(label))
            .Select(static label => $"{BotHand.NameOf(label)}: {WithoutTime(label.Text)}"),
        .. Sight.FindAll<NotifierWidget>().Where(static badge => CountOn(badge) is not null && !IsLive(badge))
            .Select(static badge => $"the badge {CountOn(badge)} on {NameOwnerOf(badge)}"),
    ];

    /// <summary>Returns what runs behind the buttons: the offers, the daily question and the weekly tournament.</summary>
    public static IEnumerable<string> DescribeOffers(Journey journey) =>
    [
        .. journey.Resolve<PromotionManager>().ActivePromotions.Values
            .Select(static offer => $"the offer {offer.Uid}{(offer.ShouldShowIap ? " with a place in the store" : "")}").Order(),
        $"the question {journey.DailyTrivia.CurrentTrivia.Uid}",
        $"the tournament, {journey.Resolve<WeeklyLeaderboardManager>().Status}",
    ];

    public static bool IsTime(string text) => s_time.IsMatch(text.Trim());

    /// <summary>Returns the text or the time below a side button.</summary>
    public static string PlateOf(GenericHudComponent button)
    {
        SceneObject plate = button._textHolder.ActiveInHierarchy ? button._textHolder : button._clockCountdownHolder;
        return plate.GetInChildren<UiText>()?.Text ?? "";
    }

    /// <summary>Names a side button by its object and, if several events share that, by its event.</summary>
    public static string NameOf(GenericHudComponent button) =>
        button is CompetitionEventsHud { EventUid: { } uid } ? $"{button.Name} of {uid}" : button.Name;

    private static string Describe(GenericHudComponent button) =>
        $"the button {NameOf(button)}, {WithoutTime(PlateOf(button))}";

    private static string WithoutTime(string text) => IsTime(text) ? "a countdown" : text;

    private static string? CountOn(NotifierWidget badge) =>
        badge._notificationText is { SceneObject.ActiveInHierarchy: true } number ? number.Text
        : badge._normalBoolNotifierImage is { SceneObject.ActiveInHierarchy: true } ? "dot"
        : badge._rewardBoolNotifierImage is { SceneObject.ActiveInHierarchy: true } ? "gift"
        : null;

    /// <summary>Climbed places change whenever they are fetched.</summary>
    private static bool IsLive(NotifierWidget badge) =>
        BotHand.NameOf(badge).StartsWith("RanksTab/", StringComparison.Ordinal);

    private static string NameOwnerOf(NotifierWidget badge) =>
        badge.SceneObject.GetInParents<GenericHudComponent>()?.Name ?? BotHand.NameOf(badge);
}
