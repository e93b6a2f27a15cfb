/*
 * Runs a travel transition in which the iris animation decides when the next scene may appear.
 * Show resets the progress flags and fills in the source and destination names; the animation
 * trigger "Intro" later starts the iris and announces it. When the iris clip ends, the transition
 * becomes endable and ready to load the screen, and a holding clip loops until Hide switches the
 * iris off and announces completion. Init must run before Show, because the names come from the
 * services it resolves.
 */
using Engine.Clips;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Player;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Transitions;

/// <summary>Shows from where to where the player travels, and opens the next scene in a circle.</summary>
public sealed class TransitionPrefabEpisode : TransitionPrefab
{
    private const string FirstPlace = LocationConstants.DefaultLocation;

    [Authored]
    internal Animator? _transitionAnimator;

    [Authored]
    internal string _prefix = "<mspace=1em>";

    [Authored]
    internal string _postfix = "</mspace>";

    [Authored]
    internal UiText _sourceText = null!;

    /// <summary>One label for each letter of the destination.</summary>
    [Authored]
    internal UiText[] _targetCharacters = [];

    [Authored]
    internal SceneObject _irisHolder = null!;

    [Authored]
    internal SkeletonView _irisSkeleton = null!;

    [Authored]
    internal string _irisAnimationName = "appear";

    [Authored]
    internal string _irisHoldAnimationName = "idle";

    /// <summary>
    /// Becomes true when the iris has ended and false again on each Show; it gates both CanBeEnded
    /// and the closing work in Hide.
    /// </summary>
    private bool _isFinished;
    private IPlayerManager _playerManager = null!;
    private IConfig _config = null!;
    private ILocalizationManager _localizationManager = null!;
    private IVibrationsWrapper _vibrationsWrapper = null!;
    private IEventDispatcher _eventDispatcher = null!;

    public override bool CanBeEnded => _isFinished;

    public override void Init(IContext context)
    {
        _playerManager = context.Resolve<IPlayerManager>();
        _config = context.Resolve<IConfig>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        _vibrationsWrapper = context.Resolve<IVibrationsWrapper>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
    }

    public override void Show()
    {
        base.Show();
        _isFinished = false;
        ReadyToLoadScreen = false;
        SetupDestinations();
        OnShown();
    }

    public override void Hide(bool immediately)
    {
        // The completed message is raised only if the iris ran to its end; an earlier hide goes
        // straight to OnHidden.
        if (_isFinished)
        {
            _irisHolder.SetActive(false);
            RaiseIrisEvent(completed: true);
        }

        OnHidden();
    }

    [AnimationTriggered("Intro")]
    public void ShownAnimationHandler()
    {
        _vibrationsWrapper.PlayHaptic(ImpactPreset.MediumImpact, allowMultiple: false);
        _irisHolder.SetActive(true);
        _irisSkeleton.ClearClips();
        _irisSkeleton.ShowAtRest();
        // Without a playing clip there is no completion callback, so the transition finishes at
        // once instead of waiting forever.
        if (_irisSkeleton.Play(_irisAnimationName) is { } iris)
            iris.Completed = _ => OnIrisCompleted();
        else
            OnIrisCompleted();

        _irisSkeleton.Advance(0);
        RaiseIrisEvent(completed: false);
    }

    private void OnIrisCompleted()
    {
        _isFinished = true;
        ReadyToLoadScreen = true;
        _irisSkeleton.Play(_irisHoldAnimationName, loops: true);
    }

    private void SetupDestinations()
    {
        IReadOnlyList<string> opened = _playerManager.Player?.OpenedEpisodeScenes ?? [];
        // The last opened scene counts as the destination, so the source is the one before it: A,
        // B, C gives B. With fewer than two entries, or no player, the default location is used.
        string source = opened.Count < 2 ? FirstPlace : opened[^2];
        string sourceId = TransitionNameOf(source) ?? source.ToUpperInvariant();
        _sourceText.Text = _prefix + _localizationManager.getLocalizedText(sourceId) + _postfix;

        string current = _playerManager.Player?.CurrentEpisodeScene ?? "";
        // Unlike the source, a destination without a transition name is shown as its upper-case
        // scene name, without a localization lookup.
        string target = TransitionNameOf(current) is { } targetId
            ? _localizationManager.getLocalizedText(targetId)
            : current.ToUpperInvariant();
        // Labels beyond the text are emptied to remove old letters, and letters beyond the labels
        // are dropped: with five labels, "ROME" leaves the fifth blank.
        for (int i = 0; i < _targetCharacters.Length; i++)
            _targetCharacters[i].Text = i < target.Length ? target[i].ToString() : "";
    }

    /// <summary>Null for a scene without a name or a row.</summary>
    private string? TransitionNameOf(string scene)
    {
        IDictionary<string, ScenesConfig>? scenes = _config.Get<ScenesConfig>();
        return scenes?.TryGetValue(scene, out ScenesConfig row) == true && !string.IsNullOrEmpty(row.TransitionName)
            ? row.TransitionName
            : null;
    }

    private void RaiseIrisEvent(bool completed)
    {
        TransitionIrisOutroEvent message = _eventDispatcher.GetMessage<TransitionIrisOutroEvent>();
        message.Set(completed);
        _eventDispatcher.TriggerEvent(message);
    }
}
