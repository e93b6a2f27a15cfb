/*
 * Carries the streak through one level. OnLevelStarted remembers the saved streaks, decides
 * whether the level counts, and equips the gifts, while extra moves wait for OnTileRevealFinished.
 * The first move zeroes the save, but the remembered values stay in memory: a win continues from
 * them, a failed shuffle writes them back, and a reset clears both copies.
 */
using Tilewind.Levels.OutOfMoves;
using Tilewind.Levels;
using Tilewind.Meta.Wallet;

namespace Tilewind.Meta.ButlerGift;

// From the first move to the end of a level the saved streak is 0: whoever closes the game in the middle has lost it.
public sealed partial class ButlerGiftManager
{
    private int _cachedCurrentStreak;
    private int _cachedButlerWinStreak;
    private int _movesValue;
    private bool _movesAvailable;
    private bool _startedLocked;

    public void ProcessOnFirstMove()
    {
        if (_startedLocked)
            return;

        // Remembering has to come before saving. ButlerWinStreak reads only the save, so in the
        // other order 0 would be remembered and a later win would count from there.
        RememberStreaks();
        SaveStreaks(streak: 0, winStreak: 0);
    }

    public void IncrementStreak()
    {
        if (_startedLocked || _playerManager.Player is not { } player)
            return;

        _cachedCurrentStreak++;
        player.ButlerStreak = _cachedCurrentStreak;
        player.IncrementCurrentButlerWinStreak(_cachedButlerWinStreak);
        _playerManager.MarkDirty(force: false);
    }

    public void ResetStreak()
    {
        if (_startedLocked)
            return;

        _cachedCurrentStreak = 0;
        _cachedButlerWinStreak = 0;
        SaveStreaks(streak: 0, winStreak: 0);
    }

    public void ProcessOnShuffleFailed()
    {
        if (!_startedLocked)
            SaveStreaks(_cachedCurrentStreak, _cachedButlerWinStreak);
    }

    private void RememberStreaks()
    {
        _cachedCurrentStreak = CurrentStreak;
        _cachedButlerWinStreak = ButlerWinStreak;
    }

    private void SaveStreaks(int streak, int winStreak)
    {
        if (_playerManager.Player is not { } player)
            return;

        player.ButlerStreak = streak;
        player.ButlerWinStreak = winStreak;
        _playerManager.MarkDirty(force: false);
    }

    private void OnLevelStarted(LevelStarted message)
    {
        InitialStreak = CurrentStreak;
        RememberStreaks();
        _movesAvailable = false;
        _startedLocked = !IsUnlockedAndAvailable();
        if (_startedLocked || CurrentStreak < 1 || !TryGetGifts(out Dictionary<string, int> gifts))
            return;

        // Takes the extra moves out of the gifts, so that the loop below equips just the other
        // boosters. If the step has no such gift, the flag is false and the amount 0.
        _movesAvailable = gifts.Remove(InventoryBoosters.ExtraMovesButler, out _movesValue);
        foreach (string booster in gifts.Keys)
            _playerManager.PlayerInventory?.EquipInfiniteAutoBooster(booster);
    }

    private void OnTileRevealFinished(TileRevealFinishedEvent message)
    {
        if (!_movesAvailable)
            return;

        _movesAvailable = false;
        MoreMovesAddedEvent moves = _eventDispatcher.GetMessage<MoreMovesAddedEvent>();
        moves.Set(_movesValue, "", default, false);
        _eventDispatcher.TriggerEvent(moves);
    }
}
