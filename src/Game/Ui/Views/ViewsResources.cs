/*
 * Answers which template shows a screen or modal, from two tables that don't change after
 * construction. Screens are all listed by hand. For modals only the exceptions are listed, and the
 * constructor derives the other names from the enum, so a new modal needs an entry only if its
 * template breaks the rule.
 */
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Ui.Views;

public sealed class ViewsResources : IViewsResources
{
    private const string ModalSuffix = "Modal";

    /// <summary>
    /// A screen that is missing here gets null, for which BaseViewsManager logs an error. Two
    /// screens may share a template, as the two level screens do.
    /// </summary>
    private readonly Dictionary<ScreenType, string> _screenMappings = new()
    {
        [ScreenType.None] = "None",
        [ScreenType.LoadingScreen] = "LoadingScreen",
        [ScreenType.EpisodeScreen] = "EpisodeScreen",
        [ScreenType.LevelScreen] = "LevelCanvas",
        [ScreenType.SideMapLevelScreen] = "LevelCanvas",
        [ScreenType.DebugScreen] = "DebugScreen",
        [ScreenType.SideMapScreen] = "SideMapScreen",
    };

    /// <summary>The exceptions to the rule that a template is named after its modal.</summary>
    private readonly Dictionary<ModalsType, string> _modalsMapping = new()
    {
        [ModalsType.None] = "None",
        [ModalsType.LevelStart] = "StartLevelModal",
        [ModalsType.LevelOutOfMoves] = "OutOfMovesPanel",
        [ModalsType.MapNoMoreLives] = "OutOfLivesModal",
        [ModalsType.Generic] = "",
        [ModalsType.Social] = "SocialModal",
        [ModalsType.OutOfMovesGacha] = "OutOfMovesGacha",
        [ModalsType.StoreGacha] = "StoreGacha",
        [ModalsType.StartLevelAdReward] = "StartLevelAdReward",
        [ModalsType.CompetitionPromotionDemotion] = "PromotionDemotionScreen",
        [ModalsType.SdbReward] = "ZozaRewardScreen",
        [ModalsType.DailyCollectInfo] = "DailyCollectEventModal",
        [ModalsType.DiscoEventCompetition] = "DiscoRushCompetitionModal",
        [ModalsType.RoundStart] = "StartLevelModal",
        [ModalsType.CardsRewardModal] = "CardsRewardScreen",
        [ModalsType.WildCardRewardModal] = "WildCardRewardScreen",
        [ModalsType.WildCardTransformModal] = "WildCardTransformScreen",
        [ModalsType.DailyLoginModal] = "SweepstakesDailyLoginModal",
    };

    public ViewsResources()
    {
        // The field initialisers have run by now, so the exceptions are in the table before the
        // derived names are tried.
        foreach (ModalsType type in Enum.GetValues<ModalsType>())
        {
            string name = type.ToString();
            // TryAdd leaves existing entries alone: LevelStart stays StartLevelModal and does not
            // become LevelStartModal. An unlisted name that ends in Modal is used as it is;
            // another gets the suffix. The test is case-sensitive.
            _modalsMapping.TryAdd(type, name.EndsWith(ModalSuffix, StringComparison.Ordinal) ? name : name + ModalSuffix);
        }
    }

    public string? GetPrefabName(ScreenType type) => _screenMappings.GetValueOrDefault(type);

    /// <summary>
    /// Null only for a number that no ModalsType member has, which a cast from int can produce.
    /// </summary>
    public string? GetPrefabName(ModalsType type) => _modalsMapping.GetValueOrDefault(type);
}
