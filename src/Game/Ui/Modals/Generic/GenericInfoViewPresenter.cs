/*
 * Shows one GenericInfoModel at a time in a view that is used again for the next. SetLoadingMode
 * covers the content; SetContentMode then clears what the last model left, hands the new model
 * this view, applies its configuration and starts the countdown. Taps leave as events for the
 * controller, while the countdown calls the model directly. The current model and the two template
 * copies are shared state: ResetModal clears them before ApplyModalConfig makes new copies.
 */
using Engine.Content;
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Presets;
using Tilewind.Ui.Widgets;

namespace Tilewind.Ui.Modals.Generic;

/// <summary>The view of the info modal. It is reset and set up from the configuration for every model.</summary>
public sealed class GenericInfoViewPresenter : ModalsViewPresenter, IGenericInfoViewPresenter, IModalViewFacade
{
    [Authored]
    internal UiButton _scrimButton = null!;

    [Authored]
    internal UiImage[] _headerImages = [];

    [Authored]
    internal UiImage[] _bgImages = [];

    [Authored]
    internal UiImage[] _buttonImages = [];

    [Authored]
    internal LocalizedTextPro _titleText = null!;

    [Authored]
    internal LocalizedTextPro _subtitleText = null!;

    [Authored]
    internal LocalizedTextPro _contentText = null!;

    [Authored]
    internal LocalizedTextPro _buttonText = null!;

    [Authored]
    internal RichTextPresetComponent _titleTextPresetComponent = null!;

    [Authored]
    internal RichTextPresetComponent _subtitleTextPresetComponent = null!;

    [Authored]
    internal RichTextPresetComponent _contentTextPresetComponent = null!;

    [Authored]
    internal RichTextPresetComponent _buttonTextPresetComponent = null!;

    [Authored]
    internal RichTextPresetComponent _clockTextPresetComponent = null!;

    [Authored]
    internal UiText _contentTextRaw = null!;

    [Authored]
    internal SceneObject _buttonHolder = null!;

    [Authored]
    internal SceneObject _timerHolder = null!;

    [Authored]
    internal ClockCountdownText _clockCountdownText = null!;

    [Authored]
    internal SceneObject[] _loadingModeHolders = [];

    [Authored]
    internal SceneObject[] _contentModeHolders = [];

    [Authored]
    internal UiButton _infoButton = null!;

    [Authored]
    internal UiButton _actionButton = null!;

    [Authored]
    internal Transform _actionButtonContentRoot = null!;

    [Authored]
    internal UiImage _contentImage = null!;

    [Authored]
    internal UiKeepRatio _contentImageAspectRatioFitter = null!;

    [Authored]
    internal Transform _contentRoot = null!;

    [Authored]
    internal UiClip _rectMask2D = null!;

    [Authored]
    internal SceneObject _contentBorder = null!;

    [Authored]
    internal Transform _floatingTextAnchor = null!;

    /// <summary>Supplies the button sprite and the style presets that a feature's configuration leaves out.</summary>
    [Authored]
    internal GenericInfoModalConfig _defaults = new();

    /// <summary>What <see cref="DebugApplyModalConfig"/> shows.</summary>
    [Authored]
    internal GenericInfoModalConfig? _editorReferenceConfig;

    /// <summary>
    /// Null while loading and in the debug preview; scrim taps are then ignored and no model is
    /// asked to set up content.
    /// </summary>
    private GenericInfoModel? _model;
    /// <summary>
    /// The copy of ButtonContent, owned by this view until ResetModal destroys it.
    /// </summary>
    private SceneObject? _actionButtonContentInstance;

    public event Action? ActionButtonClicked;

    public event Action? InfoButtonClicked;

    public Transform FloatingTextAnchor => _floatingTextAnchor;

    public SceneObject? ContentInstance { get; private set; }

    /// <summary>
    /// Forgetting the model makes the scrim ignore taps, and the close button is turned on whatever
    /// the last configuration said, so the player can still leave while the asset loads.
    /// </summary>
    public void SetLoadingMode()
    {
        _model = null;
        _titleText.ClearText();
        _infoButton.SceneObject.SetActive(false);
        CloseButton.SetActiveSafe(true);
        _loadingModeHolders.Enable(true);
        _contentModeHolders.Enable(false);
    }

    /// <summary>
    /// The configuration must be loaded before this call. The order matters: ResetModal clears
    /// _model, so the model is stored after it, and both the model and its view must be set before
    /// ApplyModalConfig, which calls OnSetupContent.
    /// </summary>
    public void SetContentMode(GenericInfoModel model)
    {
        GenericInfoModalConfig config = model.CachedModalConfig!;
        ResetModal();
        _model = model;
        model.Setup(this);
        ApplyModalConfig(config);
        // A finished timer gets a fixed text and no counting function, so Count, and with it
        // OnTimeUp, does not run for it.
        if (config.ShowTimer && model.IsTimerFinished)
            _clockCountdownText.SetAsFinished(Localization);
        else if (config.ShowTimer)
            _clockCountdownText.Init(Localization, () => Count(model));

        _loadingModeHolders.Enable(false);
        _contentModeHolders.Enable(true);
    }

    public void SetTitle(string text) => _titleText.SetRawText(text);

    /// <summary>
    /// Null is treated as empty. A text that is not empty also brings back a subtitle that the
    /// configuration had hidden.
    /// </summary>
    public void SetSubtitle(string? text)
    {
        _subtitleText.SetRawText(text ?? "");
        _subtitleText.SceneObject.SetActive(!string.IsNullOrEmpty(text));
    }

    public void SetDescription(string text) => _contentText.SetRawText(text);

    public void SetButtonText(string text) => _buttonText.SetRawText(text);

    public void SetButtonEnable(bool isEnabled) => _buttonHolder.SetActive(isEnabled);

    /// <summary>
    /// Null switches the image off and leaves the ratio alone. Otherwise the ratio is width over
    /// height, so a sprite of 800 by 400 gives 2, and the image covers its parent at that ratio.
    /// </summary>
    public void SetContentSprite(Sprite? sprite)
    {
        _contentImage.Sprite = sprite;
        _contentImage.Enabled = sprite is not null;
        if (sprite is null)
            return;

        _contentImageAspectRatioFitter.Mode = RatioMode.CoversParent;
        _contentImageAspectRatioFitter.Ratio = sprite.Size.X / sprite.Size.Y;
    }

    /// <summary>
    /// The label receives the atlas's lookup function, not the atlas; null takes the lookup away.
    /// </summary>
    public void SetContentTextSpriteAsset(Atlas? spriteAsset) =>
        _contentTextRaw.Pictures = spriteAsset is null ? null : spriteAsset.FindSprite;

    /// <summary>
    /// The content holders stay on, unlike in SetLoadingMode. The info button returns only if the
    /// current configuration asks for it; having no model counts as no.
    /// </summary>
    public void ShowLoadingScreen(bool isShown)
    {
        _loadingModeHolders.Enable(isShown);
        _infoButton.SceneObject.SetActive(!isShown && _model?.CachedModalConfig?.ShowInfoButton == true);
    }

    /// <summary>Previews the reference configuration without a model.</summary>
    public void DebugApplyModalConfig()
    {
        if (_editorReferenceConfig is null)
            return;

        // This leaves _model null, so ApplyModalConfig copies the content but skips
        // OnSetupContent.
        ResetModal();
        ApplyModalConfig(_editorReferenceConfig);
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _scrimButton.ReplaceOnClick(ScrimButtonHandler);
        // The lambda reads the event at each tap, so handlers that subscribe later are reached
        // too.
        _actionButton.ReplaceOnClick(() => ActionButtonClicked?.Invoke());
        _infoButton.ReplaceOnClick(() => InfoButtonClicked?.Invoke());
    }

    /// <summary>
    /// Gives the countdown its seconds and updates the model's state on the way. At zero or below,
    /// OnTimeUp runs on every call, not just the first, so it must bear repetition; at 0.4 seconds
    /// it does not run yet. The button is only ever hidden here: it comes back through
    /// SetButtonEnable or the next configuration.
    /// </summary>
    private double Count(GenericInfoModel model)
    {
        if (!model.OffersPrimaryButton)
            SetButtonEnable(false);

        double secondsLeft = model.GetTimerRemainingTime().TotalSeconds;
        if (secondsLeft <= 0)
            model.OnTimeUp();

        return secondsLeft;
    }

    private void ScrimButtonHandler()
    {
        // The panel ignores taps while it opens and closes, and so must the scrim.
        if (_model?.CachedModalConfig is not { } config || _infoButton.SceneObject.GetInParents<UiGroup>()?.Interactable == false)
            return;

        if (config.ShowCloseButton)
            OnCloseButton();
        else
            ActionButtonClicked?.Invoke();
    }

    /// <summary>Removes what <see cref="ApplyModalConfig"/> does not overwrite.</summary>
    private void ResetModal()
    {
        foreach (LocalizedTextPro label in new[] { _titleText, _subtitleText, _contentText, _buttonText })
            label.ClearText();

        SetContentTextSpriteAsset(null);
        _clockCountdownText.Uninit();
        _model = null;
        // Both copies go at once, because ApplyModalConfig may put new ones under the same parents
        // straight after.
        ContentInstance.OrNull()?.DestroyNow();
        _actionButtonContentInstance.OrNull()?.DestroyNow();
        ContentInstance = _actionButtonContentInstance = null;
    }

    /// <summary>
    /// Sets every part whether or not the configuration uses it, since the view still carries the
    /// last model's values. The content comes last, so texts that a model sets in OnSetupContent
    /// replace the configured ones.
    /// </summary>
    private void ApplyModalConfig(GenericInfoModalConfig config)
    {
        Array.ForEach(_headerImages, image => image.Color = config.HeaderColor);
        Array.ForEach(_bgImages, image => image.Color = config.BGColor);
        Array.ForEach(_buttonImages, image => image.Sprite = config.ButtonSprite ?? _defaults.ButtonSprite);
        CloseButton.SetActiveSafe(config.ShowCloseButton);
        _infoButton.SceneObject.SetActive(config.ShowInfoButton);
        _timerHolder.SetActive(config.ShowTimer);
        _titleText.SetTextId(config.TitleText);
        _subtitleText.SetTextId(config.ShowSubtitle ? config.SubtitleText : "");
        _subtitleText.SceneObject.SetActive(config.ShowSubtitle);
        _contentText.SetTextId(config.DescriptionText);
        _buttonText.SetTextId(config.ButtonText);
        ApplyModalTextPresets(config);
        _rectMask2D.Enabled = !config.ForceDisableContentMask;
        _contentBorder.SetActive(!config.ForceDisableContentBorder);
        _buttonHolder.SetActive(!config.ForceDisableButton);
        if (config.ButtonContent is { } buttonContent)
            _actionButtonContentInstance = Templates.Copy(buttonContent, _actionButtonContentRoot, active: true);

        // Called for null as well, which switches off an image left by the last model.
        SetContentSprite(config.ContentSprite);
        // Goes on only if there is a template and no sprite; with both set, the sprite wins.
        if (config is not { ContentSprite: null, ContentPrefab: { } template })
            return;

        // Stored before the model is called, so that ContentInstance already works inside
        // OnSetupContent.
        ContentInstance = Templates.Copy(template, _contentRoot, active: true);
        _model?.OnSetupContent(ContentInstance);
    }

    private void ApplyModalTextPresets(GenericInfoModalConfig config)
    {
        // A label without a preset of its own gets the recorded default, which undoes the last
        // model's style.
        _titleTextPresetComponent.ApplyPreset(config.TitleStylePreset ?? _defaults.TitleStylePreset);
        _subtitleTextPresetComponent.ApplyPreset(config.SubtitleStylePreset ?? _defaults.SubtitleStylePreset);
        _contentTextPresetComponent.ApplyPreset(config.ContentStylePreset ?? _defaults.ContentStylePreset);
        _buttonTextPresetComponent.ApplyPreset(config.ButtonStylePreset ?? _defaults.ButtonStylePreset);
        _clockTextPresetComponent.ApplyPreset(config.ClockStylePreset ?? _defaults.ClockStylePreset);
    }
}
