using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Match3.Render;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Ui;
using Tilewind.Ui.Effects.Paths;

namespace Tilewind.Meta.ButlerGift;

/// <summary>The globe that rises over the board at the start of a level and lets the gift boosters fly to their cells.</summary>
/// <remarks>
/// Its clips drive it: the intro ends with <see cref="SpawnBoostersEvent"/>, on which the board starts the flights. The main
/// clip then reports one booster gone per loop, and after the last one the outro ends with <see cref="ResetAnimation"/>.
/// </remarks>
public sealed class ButlerGiftGlobeController : ContextedUiBehaviour, IButlerGiftGlobeController
{
    internal const int MaxTransformValue = 5;
    internal const string Intro = "Intro";
    internal const string Outro = "Outro";

    /// <summary>The parent of all visible parts. It is inactive between showings.</summary>
    [Authored]
    internal SceneObject _body = null!;

    [Authored]
    internal Animator _globeAnimator = null!;

    /// <summary>The globe of each streak step.</summary>
    [Authored]
    internal GlobeItemSpriteRendersCollection[] _globeCollection = [];

    [Authored]
    internal List<ButlerBoostersSpawnSettings> _boostersSpawnSettingsList = [];

    /// <summary>The flight paths, one for each slot.</summary>
    [Authored]
    internal BoneDrivenPathHolder[] _boneDrivenPathHolders = [];

    private readonly Dictionary<string, ButlerBoostersSpawnSettings> _cachedButlerBoostersSpawnSettingsDictionary = [];
    private IButlerGiftManager? _butlerGiftManager;
    private int _cachedIndex;

    public bool IsActiveAndRunning { get; private set; }

    private bool ShowsIntro => _butlerGiftManager?.ShowGlobeIntro == true && ActiveAndEnabled;

    public void SetupBoosterData(List<AutoBoostInstance> butlerBoosters)
    {
        LazyInit();
        if (!ShowsIntro)
            return;

        _cachedButlerBoostersSpawnSettingsDictionary.Clear();
        _boostersSpawnSettingsList.ForEach(static slot => slot.HideImage());
        foreach ((int index, AutoBoostInstance booster) in butlerBoosters.Index())
        {
            if (index >= MaxTransformValue)
            {
                QzvDebug.LogErrorFormat(LogCat.Match3, "Only {0} allowed", MaxTransformValue);
                return;
            }

            ButlerBoostersSpawnSettings slot = _boostersSpawnSettingsList[index];
            slot.Setup(index, "icon_" + booster.Name, booster.ExtraInfo);
            _cachedButlerBoostersSpawnSettingsDictionary[booster.Name] = slot;
        }
    }

    public void Play()
    {
        IsActiveAndRunning = false;
        if (!ShowsIntro)
            return;

        int variant = Math.Clamp(_butlerGiftManager!.CurrentStreak - 1, 0, _globeCollection.Length - 1);
        for (int i = 0; i < _globeCollection.Length; i++)
            _globeCollection[i].SetGlobeAlpha(i == variant ? 1 : 0);

        _globeAnimator.Rebind();
        _body.SetActive(true);
        _globeAnimator.Enabled = true;
        _globeAnimator.SetTrigger(Intro);
        _globeAnimator.Advance(0);
        IsActiveAndRunning = true;
        AudioProxy.PlaySound("GlobeSpin");
        AudioProxy.PlaySound("GiftGlobeChime");
    }

    public FollowingTransform? GetBoosterPath(string boosterName, Vector2 endPosition)
    {
        if (!_cachedButlerBoostersSpawnSettingsDictionary.TryGetValue(boosterName, out ButlerBoostersSpawnSettings? slot))
        {
            QzvDebug.LogError(LogCat.Match3, "Couldn't find booster path: " + boosterName);
            return null;
        }

        Vector3 start = slot.GetCachedTransformPosition();
        BoneDrivenPathHolder path = _boneDrivenPathHolders[slot.Index];
        path.SetPositions(start, new Vector3(endPosition, start.Z));
        return path.GetFollowingTransformFromStartPosition();
    }

    public void HideImage(string boosterName, float delay)
    {
        if (_cachedButlerBoostersSpawnSettingsDictionary.TryGetValue(boosterName, out ButlerBoostersSpawnSettings? slot))
            Tweens.Delay(delay, slot.HideImage, slot);
    }

    [AnimationTriggered(Intro)]
    public void SpawnBoostersEvent()
    {
        IsActiveAndRunning = false;
        _cachedIndex = 0;
    }

    public void CheckAllBoosterSpawned()
    {
        if (_cachedIndex < _cachedButlerBoostersSpawnSettingsDictionary.Count)
            _cachedIndex++;
        else
            _globeAnimator.SetTrigger(Outro);
    }

    [AnimationTriggered(Outro)]
    public void ResetAnimation()
    {
        _body.SetActive(false);
        _globeAnimator.Enabled = false;
    }

    protected override void InitWithContextInternal(IContext context) =>
        _butlerGiftManager = context.Resolve<IButlerGiftManager?>(allowNull: true);

    /// <summary>The board must not wait for an intro that was cut off.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        IsActiveAndRunning = false;
        ResetAnimation();
    }
}
