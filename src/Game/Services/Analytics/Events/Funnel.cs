/*
 * Supplies the words for funnel steps and the list that decides which levels count.
 * FunnelEvent.FunnelEventWithLevel looks a level up in FunnelLevels first and replaces the dot
 * afterwards, so entries are written with dots: "5.2" is found in the list and sent as "5_2".
 */
namespace Tilewind.Services.Analytics.Events;

/// <summary>The categories, families and items of <see cref="FunnelEvent"/>.</summary>
public static class Funnel
{
    public const string Name = "funnel";

    /// <summary>The names of the levels whose first attempt counts as a funnel step.</summary>
    public static IReadOnlyList<string> FunnelLevels { get; } =
        ["1", "2", "3", "4", "5", "5.1", "5.2", "6", "7", "8", "9", "10", "11", "15", "20"];

    public static class Category
    {
        public const string Nux = "nux";
        public const string Social = "social";
        public const string MetaGame = "metagame";
    }

    public static class Family
    {
        public const string Nux1 = "nux1";
        public const string Tutorial = "tutorial";
    }

    /// <summary>
    /// FunnelEvent also keeps the item as NuxName, the step's name in the player's record of
    /// completed steps. Renaming a value therefore breaks the match with steps recorded earlier.
    /// </summary>
    public static class Item
    {
        public const string SkippedIntroVideo = "SkippedIntroVideo";
        public const string TapToContinue = "TapToContinue";
        public const string LandingScreenAppearFunnel = "LandingScreenAppearFunnel";
        public const string PlayButtonTapFunnel = "PlayButtonTapFunnel";
        public const string ParisLocationButtonTapFunnel = "ParisLocationButtonTapFunnel";
        public const string EnterMatch3Funnel = "EnterMatch3Funnel";
        public const string PepperTappedFunnel = "PepperTappedFunnel";
        public const string TapKnowMoreFunnel = "TapKnowMoreFunnel";
        public const string TradeWithPepperFunnel = "TradeWithPepperFunnel";
        public const string SpecialQuestCompleted = "SpecialQuestCompleted";
    }
}
