/*
 * Plays award sounds after a delay and, for a victory, shows the banner with its text.
 * InitializeByContext has to run first, as it resolves the game controller and loads the rows and
 * sounds that combos need. RenderAwardForCombo draws a row through ComboAwards and finds its
 * sounds by uid, while RenderAward takes text and sound from its caller; both end in ShowAward.
 * Two tweens hold the pending hide and the pending sounds, and disabling the component stops both.
 */
using Engine.Clips;
using Engine.Motion;
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Core.Components;
using Tilewind.Core.Routines;
using Tilewind.Match3.Simulation;
using Tilewind.Ui.Localization;

namespace Tilewind.Match3.Render.Awards;

/// <summary>Praises the player: with a sound for many matches in one move, with a banner for a victory.</summary>
public sealed class AwardRenderer : QzvComponent, IAwardRenderer, IContextInitializable
{
    internal const string ShowTriggerVictory = "ShowTrigger_Victory";

    private static readonly Type[] s_requiredConfigs = [typeof(Match3AwardsConfig)];

    [Authored]
    internal float _secondsToHideAward = 5;

    [Authored]
    internal float _secondsToPlaySound = 1;

    [Authored]
    internal List<LocalizedTextPro> _localizedTextPro = [];

    /// <summary>The visible part of the banner.</summary>
    [Authored]
    internal SceneObject _banner = null!;

    [Authored]
    internal Animator _animator = null!;

    private readonly List<Match3AwardsConfig> _awardConfigs = [];
    private IGameController _gameController = null!;
    private AwardsSettings? _settings;
    /// <summary>
    /// ComboAwards leaves this uid out of the next draw; null leaves out none.
    /// </summary>
    private string? _lastAwardUid;
    private Tween? _hideTween;
    private Tween? _playSoundTween;

    public void InitializeByContext(IContext context)
    {
        _gameController = context.Resolve<IGameController>();
        _settings ??= DataAssets.Get<AwardsSettings>(AwardsSettings.Name);
        if (_awardConfigs.Count == 0)
        {
            SetupAwardConfig(context.Resolve<IConfig>(), updatedConfigs: null);
            // If a load left the list empty, this branch runs again on the next call; removing the
            // handler first keeps it subscribed once.
            Config.Config.OnConfigUpdated -= SetupAwardConfig;
            Config.Config.OnConfigUpdated += SetupAwardConfig;
        }

        HideBanner();
    }

    public void ResetDefaults() => _lastAwardUid = null;

    public void RenderAward(string textId, string soundId, bool isVictory) => ShowAward(textId, isVictory, soundId);

    public void RenderAwardForCombo(int matchesCount)
    {
        // While the victory banner is up, a combo would replace its waiting sound.
        if (_gameController.GameEnded || _banner.ActiveSelf)
            return;

        // False keeps the last uid, whereas a drawn null clears it, so that the award before the
        // silence may come again.
        if (!ComboAwards.TryDraw(_awardConfigs, matchesCount, _lastAwardUid, out Match3AwardsConfig? drawn))
            QzvDebug.LogWarning(LogCat.Match3, $"No suitable award found for matches count = {matchesCount}");
        else if (drawn is not { } award)
            _lastAwardUid = null;
        else if (_settings?.FindByUid(award.Uid) is not { } sounds)
            QzvDebug.LogError(LogCat.Match3, $"Award settings instance not found for {award.Uid}");
        else
        {
            ShowAward(sounds.LocalizedTextId, isVictory: false, sounds.SoundId, sounds.SecondarySoundId);
            _lastAwardUid = award.Uid;
        }
    }

    public void SetupAwardConfig(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        // Null stands for the first load, which is unconditional; an update counts only if it
        // touches the award rows.
        if (updatedConfigs is not null && !updatedConfigs.Overlaps(s_requiredConfigs))
            return;

        _awardConfigs.Clear();
        if (config.Get<Match3AwardsConfig>() is { } rows)
            _awardConfigs.AddRange(rows.Values);
        else
            QzvDebug.LogError(LogCat.Match3, "AwardRenderer: AwardConfigDict is null");
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        HideBanner();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The event belongs to the class, so a handler left on it would keep the destroyed
        // renderer reachable and reloading.
        Config.Config.OnConfigUpdated -= SetupAwardConfig;
    }

    private void ShowAward(string textId, bool isVictory, params string[] soundIds)
    {
        if (!ActiveAndEnabled)
            return;

        if (isVictory)
        {
            foreach (LocalizedTextPro text in _localizedTextPro)
                text.SetTextId(textId);

            _banner.SetActive(true);
            _animator.SetTrigger(ShowTriggerVictory);
            // The timer of an earlier victory would otherwise close the new banner too soon.
            _hideTween?.Stop();
            _hideTween = Rx.Invoke(_secondsToHideAward, _ => _banner.SetActive(false));
        }

        // The newest award wins: with a delay of 1 s and a second award after 0.4 s, only the
        // second is heard, at 1.4 s.
        _playSoundTween?.Stop();
        _playSoundTween = Rx.Invoke(_secondsToPlaySound, _ =>
        {
            foreach (string soundId in soundIds.Where(static id => id.Length > 0))
                AudioProxy.PlaySound(soundId);
        });
    }

    private void HideBanner()
    {
        _hideTween?.Stop();
        _playSoundTween?.Stop();
        _banner.SetActive(false);
    }
}
