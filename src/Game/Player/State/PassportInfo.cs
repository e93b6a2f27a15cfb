/*
 * Reads and changes the given list of records in place, without a copy. Readers find a record by
 * its exact uid and fall back to 0, false or null if there is none, while writers go through
 * Change, which creates the missing record. Family queries compare uids after removing their
 * digits.
 */
using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Player.State;

/// <summary>When the player completed each timed event, and what of it was shown.</summary>
/// <remarks>Events whose uids differ only in their digits are one family.</remarks>
public sealed class PassportInfo(List<PBPassportGameEventRecord> records)
{
    private readonly List<PBPassportGameEventRecord> _records = records;

    /// <summary>
    /// Replaces the content of the caller's list, and a record without a uid appears as an empty
    /// string.
    /// </summary>
    public void GetGameEventsWithExistingData(List<string> gameEventUids)
    {
        gameEventUids.Clear();
        gameEventUids.AddRange(_records.Select(static record => record.GameEventUid ?? ""));
    }

    /// <summary>Returns how often an event was completed. For a family, it is the number of its events that were.</summary>
    public int GetGameEventCompletedCount(string? uid) =>
        IsFamilyEvent(uid) ? GetGameEventFamilyCompletedCount(uid) : Find(uid)?.TotalPassedTimes ?? 0;

    /// <summary>
    /// True only from two matching records on, so an event whose relatives have no record yet is
    /// counted by its own total.
    /// </summary>
    public bool IsFamilyEvent(string? uid) => FamilyOf(uid).Skip(1).Any();

    /// <summary>
    /// Counts records and not completions: if one event was passed 3 times and its relative once,
    /// the result is 2.
    /// </summary>
    public int GetGameEventFamilyCompletedCount(string? uid) =>
        FamilyOf(uid).Count(static record => record.TotalPassedTimes > 0);

    public void IncrementGameEventCompletedCount(string? uid, long timeStamp) =>
        Change(uid, record => (record.PassedTimestamps ??= []).Add(timeStamp));

    /// <summary>
    /// Hands out the record's own list, so edits by the caller change the record. Null means that
    /// there is no record.
    /// </summary>
    public List<long>? GetGameEventCompletedTimeStamps(string? uid) =>
        Find(uid) is { } record ? record.PassedTimestamps ??= [] : null;

    public int GetLastVisitedStarIndex(string? uid) => Find(uid)?.MaxVisitedStarIndex ?? 0;

    public void SetLastVisitedStarIndex(string? uid, int value) => Change(uid, record => record.MaxVisitedStarIndex = value);

    public int GetLastSeenCompletedCount(string? uid) => Find(uid)?.MaxSeenProgressIndex ?? 0;

    public void SetLastSeenCompletedCount(string? uid, int value) => Change(uid, record => record.MaxSeenProgressIndex = value);

    public bool IsFullProgressRewardCollected(string? uid) => Find(uid)?.IsFullProgressRewardCollected == true;

    public void SetFullProgressRewardCollected(string? uid) =>
        Change(uid, static record => record.IsFullProgressRewardCollected = true);

    private PBPassportGameEventRecord? Find(string? uid) =>
        string.IsNullOrEmpty(uid) ? null : _records.Find(record => record.GameEventUid == uid);

    private IEnumerable<PBPassportGameEventRecord> FamilyOf(string? uid)
    {
        if (string.IsNullOrEmpty(uid))
            return [];

        string family = uid.RemoveDigits();
        return _records.Where(record => record.GameEventUid.RemoveDigits() == family);
    }

    /// <summary>
    /// An empty uid is ignored, so that no record arises that Find could not return.
    /// </summary>
    private void Change(string? uid, Action<PBPassportGameEventRecord> change)
    {
        if (string.IsNullOrEmpty(uid))
            return;

        PBPassportGameEventRecord? record = Find(uid);
        if (record is null)
        {
            record = new PBPassportGameEventRecord { GameEventUid = uid, PassedTimestamps = [] };
            _records.Add(record);
        }

        change(record);
    }
}
