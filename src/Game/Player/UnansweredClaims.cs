using Tilewind.App.Contexts;
using Tilewind.Core.Time;

namespace Tilewind.Player;

/// <summary>Notes in the saved game what was asked of a server that grants it only once, until the reward is saved.</summary>
/// <remarks>
/// If the program ends before that, the note is still there at the next start. The feature then finds out whether the server has
/// granted the claim, and pays it.
/// </remarks>
/// <param name="keyPrefix">Tells the notes of one feature from all others.</param>
internal sealed class UnansweredClaims(IContext context, string keyPrefix)
{
    private readonly IPlayerManager _playerManager = context.Resolve<IPlayerManager>();
    private readonly TimeManager _timeManager = context.Resolve<TimeManager>();
    private readonly HashSet<string> _underWay = [];

    private Dictionary<string, double> Notes => _playerManager.Player!.PlayerDO.LastInteractionTimestamps!;

    /// <summary>Saves a claim. It may be sent once the task has completed.</summary>
    public async Task AddAsync(string id)
    {
        _underWay.Add(id);
        Notes[keyPrefix + id] = _timeManager.CurrentTimeStamp();
        await _playerManager.TryToSave(force: true);
    }

    /// <summary>Forgets a claim, and saves that together with what is paid for it in the same frame.</summary>
    public void Remove(string id)
    {
        _underWay.Remove(id);
        Notes.Remove(keyPrefix + id);
        _playerManager.MarkDirty(force: true);
    }

    /// <summary>Stops waiting for an answer. The claim stays noted, because the server may have granted it all the same.</summary>
    public void GiveUp(string id) => _underWay.Remove(id);

    /// <summary>Returns the noted claims that no answer is awaited for, such as those of earlier runs.</summary>
    public string[] List() =>
    [
        .. Notes.Keys
            .Where(key => key.StartsWith(keyPrefix, StringComparison.Ordinal))
            .Select(key => key[keyPrefix.Length..])
            .Where(id => !_underWay.Contains(id)),
    ];
}
