/*
 * Shows one scene's card and turns taps on its buttons into events that carry the scene's uid.
 * Init may run many times on the same card: it cancels a fade, rebinds the buttons and sets every
 * part that depends on the scene's state. The picture's fallback and the materials to return to
 * are recorded at creation, before a scene's data replaces them. The presenter starts the fade-out
 * and times its own report by the same duration.
 */
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Switchers;

namespace Tilewind.Meta.Episodes.Journal;

/// <summary>One scene in the travel journal. Its events carry the scene's uid.</summary>
public sealed class ZazevovozizSceneItem : QzvComponent
{
    /// <summary>
    /// Shared with the presenter, which delays its build report by this time.
    /// </summary>
    public const float OutroSeconds = 0.27f;

    [Authored]
    internal SceneObject _completedRoot = null!;

    [Authored]
    internal SceneObject _inProgressRoot = null!;

    [Authored]
    internal UiImage _snapshotImage = null!;

    [Authored]
    internal UiImage _lockImage = null!;

    [Authored]
    internal UiButton _playButton = null!;

    [Authored]
    internal UiButton _viewButton = null!;

    [Authored]
    internal UiButton _buildButton = null!;

    [Authored]
    internal UiButton _iconButton = null!;

    [Authored]
    internal LocalizedTextPro[] _cityTitles = [];

    /// <summary>Swaps in the material of a locked scene's picture.</summary>
    [Authored]
    internal MaterialSwapper _materialSwapper = new();

    [Authored]
    internal ProgressBar _progressBar = null!;

    [Authored]
    internal UiText _progressText = null!;

    /// <summary>The trail that leads on to the next entry.</summary>
    [Authored]
    internal SceneObject _separator = null!;

    [Authored]
    internal UiGroup _group = null!;

    /// <summary>Shown in place of the buttons for a locked scene.</summary>
    [Authored]
    internal SceneObject _lockedRoot = null!;

    /// <summary>The picture of a scene without an icon; null takes the one of the template.</summary>
    [Authored]
    internal Sprite? _lockedSprite;

    public event Action<string>? OnPlayButtonClicked;

    public event Action<string>? OnViewButtonClicked;

    public event Action<string>? OnBuildButtonClicked;

    public event Action<string>? OnSceneIconClicked;

    public void Init(ZazevovozizSceneItemModel model)
    {
        // Stopped before the alpha is reset, or a fade still running would go on to overwrite it.
        this.StopTweens();
        _group.Alpha = 1;
        string uid = model.SceneUid;
        ZazevovozizItemState state = model.ZazevovozizItemState;
        // Replaced, not added, because the handlers capture the uid and state of this call; an old
        // one would report the card's former scene.
        _playButton.ReplaceOnClick(() => OnPlayButtonClicked?.Invoke(uid));
        _viewButton.ReplaceOnClick(() => OnViewButtonClicked?.Invoke(uid));
        _buildButton.ReplaceOnClick(() => OnBuildButtonClicked?.Invoke(uid));
        // The picture of a scene in progress works like its build button. In any other state,
        // locked included, the tap is reported as an icon tap.
        _iconButton.ReplaceOnClick(() =>
            (state == ZazevovozizItemState.InProgress ? OnBuildButtonClicked : OnSceneIconClicked)?.Invoke(uid));

        bool isLocked = state == ZazevovozizItemState.Locked;
        _completedRoot.SetActive(state == ZazevovozizItemState.Completed);
        _inProgressRoot.SetActive(state == ZazevovozizItemState.InProgress);
        _lockedRoot.SetActive(isLocked);
        _lockImage.Enabled = isLocked;
        // Also called for scenes that are not locked, so a card that was grey gets its stored
        // material back once its scene opens.
        _materialSwapper.SetValue(isNew: isLocked);
        // A card is reused, so without the fallback a missing icon would leave the previous
        // picture in place.
        _snapshotImage.Sprite = model.SceneIcon ?? _lockedSprite;
        // The order counts from 0 and the title from 1, so order 0 is shown as number 1.
        foreach (LocalizedTextPro title in _cityTitles)
            title.SetTextId(model.SceneCityItemTitle, [model.SceneOrder + 1, model.SceneCityName, model.SceneCountryName]);

        // The cast avoids integer division: 3 of 8 tasks give 0.375, not 0. A scene without tasks
        // is divided by 1 and gives an empty bar, while the text below reads 0/0.
        _progressBar.SetProgress(model.SceneProgress / (float)Math.Max(1, model.SceneTaskCount));
        _progressText.Text = $"{model.SceneProgress}/{model.SceneTaskCount}";
    }

    public void HideSeparator() => _separator.SetActive(false);

    /// <summary>
    /// Fades the whole card through its group. The tween belongs to this component, which lets
    /// StopTweens in Init cancel it.
    /// </summary>
    public void PlayOutroAnimation() => Tweens.Value(1, 0, OutroSeconds, alpha => _group.Alpha = alpha, this);

    protected override void OnCreated()
    {
        _materialSwapper.StoreOriginalValues();
        // Must be read before Init first changes the sprite, or one scene's icon would become the
        // fallback. A sprite that was assigned beforehand is kept.
        _lockedSprite ??= _snapshotImage.Sprite;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Lets go of the listeners, so a destroyed card no longer refers to them.
        OnPlayButtonClicked = OnViewButtonClicked = OnBuildButtonClicked = OnSceneIconClicked = null;
    }
}
