/*
 * Presents a league change with its header, badge, texts and an animated figure. Setup fills in
 * the static parts, lets ShowChange start the badge's entrance, and starts ShowCharacterAsync
 * without waiting for it, so the modal is readable before the figure has loaded. The loaded figure
 * and its asset name are kept in fields and reused while the name stays the same.
 * OnContextInitialized must come before Setup, because it resolves both managers, and OnHide stops
 * the entrance.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Content;
using Tilewind.Core.Extensions;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.CompetitionScreens.Art;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.LeagueChanges;

/// <summary>Drops the badge of the new league in beside the event's figure, who cheers or frets.</summary>
public sealed class CompetitionEventPromotionDemotionViewPresenter
    : ModalsViewPresenter, ICompetitionEventPromotionDemotionViewPresenter
{
    /// <summary>
    /// The entrance takes 0.35 + 0.45 = 0.8 seconds in all, after which the speech bubble sound
    /// plays.
    /// </summary>
    private const float ShieldDelaySeconds = 0.35f;
    private const float ShieldSeconds = 0.45f;

    [Authored]
    internal UiText _leagueText = null!;

    [Authored]
    internal LocalizedTextPro _titleText = null!;

    [Authored]
    internal LocalizedTextPro _subtitleText = null!;

    [Authored]
    internal LocalizedTextPro _messageText = null!;

    [Authored]
    internal UiText _characterNameText = null!;

    [Authored]
    internal UiImage _headerImage = null!;

    [Authored]
    internal SceneObject _promotionState = null!;

    [Authored]
    internal SceneObject _demotionState = null!;

    [Authored]
    internal UiImage _shieldImage = null!;

    [Authored]
    internal Transform _characterHolder = null!;

    [Authored]
    internal UiButton _continueButton = null!;

    [Authored]
    internal bool _allowSwitchCharacterSkinFromCurrentLeague = true;

    private IGameEventResourceManager _resourceManager = null!;
    private IAssetsManager _assetsManager = null!;
    private SkeletonView? _character;
    /// <summary>
    /// Names the latest figure requested, which may still be loading; _character is null until it
    /// arrives.
    /// </summary>
    private string? _characterAssetName;

    public void Setup(LeagueChange change)
    {
        _leagueText.Text = Localization.getLocalizedText(change.League.ToNameLoc());
        // Anything that is not a demotion, a restart included, uses the promotion layout.
        _promotionState.SetActive(!change.IsDemotion);
        _demotionState.SetActive(change.IsDemotion);
        string header = change.League.ToHeaderSpriteName();
        _resourceManager.ShowSprite(change.EventUid, header, $"header '{header}'", _headerImage);
        // Without a change type there is no badge entrance and no new title, subtitle or message;
        // the league, header and figure are still shown.
        if (change.Type != LeagueChangeMessageType.None)
            ShowChange(change);

        // Missing settings or a missing id leave the name blank, so no earlier figure's name
        // remains.
        string? nameId = change.Settings?.MainCharacterNameLocalizationUid;
        _characterNameText.Text = string.IsNullOrEmpty(nameId) ? "" : Localization.getLocalizedText(nameId);
        ShowCharacterAsync(change).Forget();
    }

    public void PlayShieldSound() => AudioProxy.PlaySound("QuestHud_Settle");

    public void PlaySpeechbubbleSound() => AudioProxy.PlaySound("SpeechBubbleWithCharacterShow");

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _resourceManager = context.Resolve<IGameEventResourceManager>();
        _assetsManager = context.Resolve<IAssetsManager>();
        _continueButton.ReplaceOnClick(OnCloseButton);
    }

    protected override void OnHide()
    {
        // Otherwise the rest of the chain could play its sounds after the modal has closed.
        this.StopTweens();
        // Drops the old badge, because a later Setup of type None would not replace it.
        _shieldImage.Show(null);
        base.OnHide();
    }

    /// <summary>
    /// Expects a type other than None, since the last arm of the switch gives demotion texts to
    /// whatever is neither a restart nor a promotion.
    /// </summary>
    private void ShowChange(LeagueChange change)
    {
        string badge = change.League.ToBadgeSpriteName();
        _resourceManager.ShowSprite(change.EventUid, badge, $"badge '{badge}'", _shieldImage);
        (string title, string subtitle, string message) = change.Type switch
        {
            LeagueChangeMessageType.Restart =>
                ("GE_RESTART_MODAL_TITLE", "GE_RESTART_MODAL_SUBTITLE", "GE_RESTARTED_MODAL_MESSAGE"),
            LeagueChangeMessageType.Promotion =>
                ("GE_PROMOTED_MODAL_TITLE", "GE_PROMOTED_MODAL_SUBTITLE", "GE_PROMOTED_MODAL_MESSAGE"),
            _ => ("GE_DEMOTED_MODAL_TITLE", "GE_DEMOTED_MODAL_SUBTITLE", "GE_DEMOTED_MODAL_MESSAGE"),
        };
        _titleText.SetTextId(title);
        _subtitleText.SetTextId(subtitle);
        _messageText.SetTextId(message);

        // Zero scale keeps the badge out of sight during the delay. OutBack then overshoots full
        // size slightly before it settles at 1.
        _shieldImage.Transform.LocalScale = Vector3.Zero;
        Tweens.Chain(this)
            .ThenWait(ShieldDelaySeconds)
            .ThenCall(PlayShieldSound)
            .Then(_shieldImage.Transform.ScaleTo(1, ShieldSeconds).WithEase(Ease.OutBack))
            .ThenCall(PlaySpeechbubbleSound);
    }

    private async Task ShowCharacterAsync(LeagueChange change)
    {
        // Digits are removed from the uid, so events such as "fox1" and "fox2" share one figure
        // asset.
        string assetName = $"{change.EventUid.RemoveDigits()}_{CompetitionTemplates.SuccessKey}";
        if (assetName != _characterAssetName)
        {
            // Recorded before the wait, so that a call for another figure in the meantime marks
            // this load as outdated.
            _characterAssetName = assetName;
            // The old figure goes before the load starts, so it is not seen beside the new
            // league's texts.
            _characterHolder.Children.FirstOrDefault()?.SceneObject.DestroyNow();
            _character = null;
            using IAssetLoaded<SceneObject>? loaded = await _assetsManager.LoadAsync<SceneObject>(assetName);
            // During the wait the view may have been destroyed or another figure requested, and in
            // both cases the result is ignored. The copy is made before the loaded asset is
            // disposed at the end of this block.
            if (this.IsAlive() && assetName == _characterAssetName && loaded?.Get() is { } template)
                _character = Templates.Copy(template, _characterHolder, active: true).GetInChildren<SkeletonView>(true);
        }

        // Also reached when the figure is reused, since the clip and skin depend on this change
        // and not on the asset.
        if (_character.OrNull() is { } character)
            RefreshCharacter(character, change);
    }

    private void RefreshCharacter(SkeletonView character, LeagueChange change)
    {
        // Without settings or a clip name, the figure keeps the animation it has.
        string? clip = change.IsDemotion ? change.Settings?.DemotionAnimationName : change.Settings?.PromotionAnimationName;
        if (!string.IsNullOrEmpty(clip))
            character.Play(clip, loops: true);

        if (!_allowSwitchCharacterSkinFromCurrentLeague)
            return;

        // Asks before setting, so a figure without a skin for this league keeps its present one
        // and the gap is logged.
        if (character.HasSkin(change.League.ToSkinName()))
            character.SetSkin(change.League.ToSkinName());
        else
            QzvDebug.LogError(LogCat.General, $"No skin for the {change.League} league in {_characterAssetName}");
    }
}
