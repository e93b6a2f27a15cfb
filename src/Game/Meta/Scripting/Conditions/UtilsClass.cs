/*
 * Answers from three sources: PlatformUtil for the platform, the player for the versions, and the
 * last ShowExtendedStoreIapEvent for the form of the store. The player is fixed at construction,
 * so LuaManager.SetPlayer does not change whose version is compared. Whoever drops an instance
 * calls Unsubscribe, or the dispatcher goes on calling it.
 */
using Tilewind.App.Messages;
using Tilewind.App.Platform;
using Tilewind.App.Updates;
using Tilewind.Meta.Store;
using Tilewind.Player;

namespace Tilewind.Meta.Scripting.Conditions;

/// <summary>The "utils" object of expressions: the platform, the game's version and the form of the store.</summary>
public sealed class UtilsClass
{
    private readonly IPlayer _player;
    private readonly IEventDispatcher? _eventDispatcher;
    /// <summary>
    /// Stays false until the first event and then holds the value of the latest one.
    /// </summary>
    private bool _shouldShowExtendedIapStore;

    public UtilsClass(IPlayer player, IEventDispatcher? eventDispatcher)
    {
        _player = player;
        _eventDispatcher = eventDispatcher;
        eventDispatcher?.AddListener<ShowExtendedStoreIapEvent>(OnStoreFormChanged);
    }

    public string GetCurrentPlatform() => PlatformUtil.GetPlatform();

    public string? GetCurrentVersion() => _player.CurrentVersion;

    public string? GetPreviousVersion() => _player.PreviousVersion;

    public bool IsCurrentVersionBiggerThan(string version) => CompareWith(version) > 0;

    public bool IsCurrentVersionEqualTo(string version) => CompareWith(version) == 0;

    public bool IsCurrentVersionLowerThan(string version) => CompareWith(version) < 0;

    public bool ShouldShowStoreExtendedVersion() => _shouldShowExtendedIapStore;

    public void Unsubscribe() => _eventDispatcher?.RemoveListener<ShowExtendedStoreIapEvent>(OnStoreFormChanged);

    /// <summary>Any version is higher than an unreadable one, and 1.2.0 is higher than 1.2.</summary>
    private int CompareWith(string version)
    {
        Version? other = GameUpdateEvaluator.ParseVersion(version, null);
        // Without a readable version of the player, all three comparisons throw instead of
        // answering, and LuaManager turns that into a logged false.
        Version current = GameUpdateEvaluator.ParseVersion(_player.CurrentVersion, null)
            ?? throw new InvalidOperationException($"The player's version '{_player.CurrentVersion}' cannot be compared");
        // CompareTo gives 1 for null, so an unreadable argument makes only
        // IsCurrentVersionBiggerThan true.
        return current.CompareTo(other);
    }

    private void OnStoreFormChanged(ShowExtendedStoreIapEvent message) => _shouldShowExtendedIapStore = message.Arg0;
}
