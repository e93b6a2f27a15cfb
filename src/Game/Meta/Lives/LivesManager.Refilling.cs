/*
 * Runs the refill as a small state machine driven by UpdateHandler. A flag says whether a refill
 * is running, and Player.NextLifeTimestamp says when its next life is due. Each update starts a
 * refill, gives due lives, mends an implausible time or stops once lives are full. Nothing runs
 * until SetupConfig has read a positive duration.
 */
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Config;

namespace Tilewind.Meta.Lives;

// Lives come back by the clock of the server; the save holds when the next one is due.
public sealed partial class LivesManager
{
    private static readonly HashSet<Type> s_requiredConfigs = [typeof(LivesConfig)];

    private int _refillDurationInSec;
    private int _heartWellExtraLives = 2;
    private bool _isLifeRefillEventScheduled;

    public long TimeTillLifeRefill => HasMaxLives ? 0 : Player.NextLifeTimestamp - (long)Now;

    /// <summary>
    /// The next life takes what is left of its wait, and each further one a full duration. With 2
    /// of 5 lives, 600 seconds left and a duration of 1800, that is 600 + 2 * 1800 = 4200.
    /// </summary>
    public long TimeTillAllLivesRefill =>
        TimeTillLifeRefill + (Math.Max(0, MaxLives - NumberOfLives - 1) * (long)_refillDurationInSec);

    private void SetupConfig(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        if (updatedConfigs?.Overlaps(s_requiredConfigs) == false)
            return;

        LivesConfig row = config.Get<LivesConfig>()?.Values.FirstOrDefault() ?? default;
        if (row.IsNull())
            return;

        _refillDurationInSec = row.LifeRefillDurationInSeconds;
        Player.MaxLives = Math.Max(Player.MaxLives, row.MaxLives);
        if (row.HeartWellPackExtraLives > 0)
            _heartWellExtraLives = row.HeartWellPackExtraLives;
    }

    private void UpdateHandler()
    {
        RepairNegativeCount();
        UpdateRefilling();
        UpdateInfiniteLives();
    }

    private void RepairNegativeCount()
    {
        int lives = NumberOfLives;
        if (lives >= 0)
            return;

        if (lives == -1)
        {
            QzvDebug.LogError(LogCat.General, $"Negative lives detected: {lives}, restoring to 0");
            AddHidden(1);
            return;
        }

        QzvDebug.LogError(LogCat.General, $"Negative lives are too big: {lives}, full restore");
        AddHidden(MaxLives - lives);
    }

    private void UpdateRefilling()
    {
        // Without a duration nothing can come back.
        if (_refillDurationInSec <= 0)
            return;

        // A running refill is handled first, even at full lives, because ContinueRefill is what
        // clears the flag.
        if (_isLifeRefillEventScheduled)
            ContinueRefill();
        else if (!HasMaxLives)
            StartRefill();
        else if (Now <= Player.NextLifeTimestamp)
            Player.NextLifeTimestamp = (long)Now;
    }

    private void StartRefill()
    {
        Player.NextLifeTimestamp = (long)(Now + _refillDurationInSec);
        _isLifeRefillEventScheduled = true;
        LifeRefillScheduledEvent?.Invoke(true);
    }

    private void ContinueRefill()
    {
        double ahead = Player.NextLifeTimestamp - Now;
        if (HasMaxLives)
            StopRefill();
        else if (ahead <= 0)
            GiveDueLives(-ahead);
        else if (ahead > _refillDurationInSec)
            MendSchedule(ahead);
    }

    /// <summary>
    /// Clearing the flag lets the next lost life begin a full wait through StartRefill.
    /// </summary>
    private void StopRefill()
    {
        _isLifeRefillEventScheduled = false;
        Player.NextLifeTimestamp = (long)Now;
    }

    private void GiveDueLives(double overdueSeconds)
    {
        // The life that has just fallen due counts as well, hence the + 1: an overdue time of 0
        // gives one life, and 3700 seconds at a duration of 1800 give 2 + 1 = 3.
        long lives = (long)(overdueSeconds / _refillDurationInSec) + 1;
        Player.NextLifeTimestamp += lives * _refillDurationInSec;
        // Limiting the long value before the cast keeps a very long absence from overflowing the
        // int.
        AddHidden((int)Math.Min(lives, MaxLives));
    }

    /// <summary>The clock went back, or the save is broken.</summary>
    private void MendSchedule(double ahead)
    {
        double excess = ahead - _refillDurationInSec;
        // Up to one full refill of all lives ahead, only the wait is shortened and no life is
        // given. Beyond that the saved time is given up and lives are filled.
        if (ahead <= (double)MaxLives * _refillDurationInSec)
        {
            QzvDebug.LogError(
                LogCat.General,
                $"Next life is scheduled for more than _refillDurationInSec {_refillDurationInSec} by {excess}. "
                + "Server time may glitch. Clamping");
            Player.NextLifeTimestamp = (long)(Now + _refillDurationInSec);
            return;
        }

        QzvDebug.LogError(
            LogCat.General,
            $"Next life is scheduled for more than {MaxLives} * _refillDurationInSec {_refillDurationInSec} by {excess}. "
            + "Scheduling is broken, restoring all lives");
        StopRefill();
        AddHidden(MaxLives);
    }

    private void AddHidden(int count) => AddLife(new LivesData { Count = count, Hidden = true });
}
