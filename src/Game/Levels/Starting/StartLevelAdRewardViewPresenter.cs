/*
 * Fills the reward modal with the booster's picture, name, amount and description, and tints the
 * ribbon for the level's stage. Setup looks the booster up in the config, so the context has to be
 * initialized before it is called.
 */
using System.Globalization;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Core.Extensions;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Levels.Starting;

/// <summary>Shows the booster that the video has earned.</summary>
public sealed class StartLevelAdRewardViewPresenter : ModalsViewPresenter, IStartLevelAdRewardViewPresenter
{
    private const string SubtitleLockey = "START_LEVEL_AD_REWARD_SUBTITLE";

    /// <summary>The parent of the reward's views, which is emptied for each reward.</summary>
    [Authored]
    internal Transform _root = null!;

    [Authored]
    internal UiImage _boosterImage = null!;

    [Authored]
    internal UiButton _playButton = null!;

    [Authored]
    internal LocalizedTextPro _subtitle = null!;

    [Authored]
    internal LocalizedTextPro _description = null!;

    [Authored]
    internal UiImage _topRibbonBg = null!;

    [Authored]
    internal UiImage _topRibbonBgShadow = null!;

    [Authored]
    internal List<StageColorPair> _stageColorPairs = [];

    private IConfig _config = null!;

    public void Setup(string uid, int count, Stage stage, Action onPlayButtonClick)
    {
        _root.RemoveAllChildren();
        // The list needs a pair for the stage, since Find returns the type's default value when
        // nothing matches.
        StageColorPair colors = _stageColorPairs.Find(pair => pair.Stage == stage);
        _topRibbonBg.Color = colors.MainBgColor;
        _topRibbonBgShadow.Color = colors.SecondBgColor;
        // Replacing the handler keeps repeated setups from adding up. It is done before the
        // booster is looked up, so the player can go on even if the uid is unknown.
        _playButton.ReplaceOnClick(onPlayButtonClick);

        BoosterConfig booster = _config.GetFromDictionary<BoosterConfig>(uid);
        if (booster.IsNull())
        {
            QzvDebug.LogError(LogCat.Config, $"Incorrect uid: {uid} please use uids from Booster Config");
            // The picture and both texts keep what they showed before.
            return;
        }

        // A booster without an icon of its own gets the gift picture.
        _boosterImage.Sprite = BuiltInContent.Find<Sprite>($"icon_{uid}") ?? LookPictures.Find("gift");
        string amount = count.ToString(CultureInfo.InvariantCulture);
        // The subtitle takes the amount first and the localized name second, while the description
        // takes only the amount. The order has to match the placeholders in the translations.
        _subtitle.SetTextId(SubtitleLockey, [amount, Localization.getLocalizedText(booster.Name ?? "")]);
        _description.SetTextId(booster.Description ?? "", [amount]);
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _config = context.Resolve<IConfig>();
    }
}
