using System.Collections;
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation.Placement;

namespace Tilewind.Match3.Simulation.Goals;

/// <summary>The meter that combined boosters fill, and the tiles that it brought to the board.</summary>
public sealed partial class SuperBoostSystem : IContextInitializable, IContextReleasable
{
    private const float FullFrom = 0.98f;

    /// <summary>Seconds after the meter's animation until the player is told.</summary>
    private const float ReadyPause = 0.65f;

    private readonly HashSet<int> _superBoostTiles = [];

    private bool _enabled;
    private bool _debugMode;

    public event Action? OnProgressIncreasedEvent;

    public event Action? OnProgressResetEvent;

    /// <summary>Whether the meter is full and may be used.</summary>
    public bool AllowedToUse { get; private set; }

    /// <summary>Where in the world the last progress came from.</summary>
    public Vector2 LastVec { get; private set; }

    /// <summary>The share of the meter that its animation fills in a second.</summary>
    public float FillSpeed { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float CurrentProgress
    {
        get => _progressProvider.GetValue();
        private set => _progressProvider.SetValue(value);
    }

    public void SetAllowedToUse(bool isAllowed) => AllowedToUse = isAllowed;

    /// <summary>Credits all progress, also in bonus time and while the super boost is locked.</summary>
    public void TransitToDebugMode() => _debugMode = true;

    public void RegisterSuperBoostTile(int tileId) => _superBoostTiles.Add(tileId);

    public void UnRegisterSuperBoostTile(int tileId) => _superBoostTiles.Remove(tileId);

    public bool IsTileCreatedBySuperBoost(int tileId) => _superBoostTiles.Contains(tileId);

    /// <summary>Adds what a combination of two boosters is worth.</summary>
    public void AddProgress(
        TileSpeciality firstSpeciality,
        TileSpeciality secondSpeciality,
        Coords firstCoords,
        Coords secondCoords,
        bool isBonusTime)
    {
        if (!_debugMode && (isBonusTime || !_enabled))
            return;

        if (_specToProgressMap.TryGetValue((firstSpeciality, secondSpeciality), out float amount)
            || _specToProgressMap.TryGetValue((secondSpeciality, firstSpeciality), out amount))
            AddProgress(amount, GetWorldPosition(firstCoords, secondCoords));
    }

    public void AddProgress(float amount, Vector2 lastPosition)
    {
        float previous = CurrentProgress;
        if (previous >= 1)
            return;

        CurrentProgress = previous + amount;
        LastVec = lastPosition;

        if (CurrentProgress >= FullFrom)
        {
            CurrentProgress = 1;
            _gameController.LockInput(true);
            HandleProgressReachedMax(1 - previous);
        }

        if (previous < CurrentProgress)
            OnProgressIncreasedEvent?.Invoke();
    }

    /// <summary>Empties the meter and, unless the level is over, puts its booster on the board.</summary>
    public void UseSuperBoost(AutoBoostInstance booster, bool isEndGame)
    {
        ResetProgress();
        if (!isEndGame)
            _routineExecutor.StartCoroutine(Settle(booster));
    }

    public void ResetProgress()
    {
        AllowedToUse = false;
        CurrentProgress = 0;
        OnProgressResetEvent?.Invoke();
    }

    public void ResetOnRetry(ILevel level)
    {
        CurrentProgress = 0;
        AllowedToUse = false;
        LastVec = Vector2.Zero;
    }

    private Vector2 GetWorldPosition(Coords first, Coords second)
    {
        Vector2 position;
        if (first == Coords.OutOfGrid)
            position = _gridController.ToDisplacedLocalPosition(second);
        else if (first == second || second == Coords.OutOfGrid)
            position = _gridController.ToDisplacedLocalPosition(first);
        else
        {
            position = Vector2.Lerp(
                _gridController.ToDisplacedLocalPosition(first),
                _gridController.ToDisplacedLocalPosition(second),
                0.5f);
        }

        Vector3 world = _gridController.Transform.ToWorld(new Vector3(position, 0));
        return new Vector2(world.X, world.Y);
    }

    private void HandleProgressReachedMax(float lastDelta)
    {
        AllowedToUse = true;
        float fillSeconds = FillSpeed > 0 ? lastDelta / FillSpeed : 0;
        Tweens.Delay(
            fillSeconds + ReadyPause,
            () => _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<SuperBoostReadyEvent>()));
    }

    private IEnumerator Settle(AutoBoostInstance booster)
    {
        if (_gameController.Grid is { } grid)
            yield return _tileRevealer.SettleExtraBoosters(grid, [booster], false, isSuperBoost: true, false);

        if (!_gameController.GameEnded)
            _gameController.LockInput(false);
    }
}
