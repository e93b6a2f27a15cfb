/*
 * Holds the timings of tile destruction and chooses how matched tiles vanish. Four private presets
 * cover the combinations of two flags, and GetMatchSetting is the way to them;
 * TileDestroyByBooster is read directly and plays no part in that choice.
 */
using System.Text.Json.Serialization;

namespace Tilewind.Match3.Model.Settings;

public sealed partial class M3Settings
{
    /// <summary>
    /// JsonInclude makes the serializer handle this private field, which it would otherwise skip.
    /// The JSON name derives from the field's name, so renaming the field breaks stored settings.
    /// </summary>
    [JsonInclude]
    private TileDestroySettings _manualMatch = new();

    [JsonInclude]
    private TileDestroySettings _autoMatch = new();

    [JsonInclude]
    private TileDestroySettings _manualMatchWithBoosterFormation = new();

    [JsonInclude]
    private TileDestroySettings _autoMatchWithBoosterFormation = new();

    public TileDestroySettings TileDestroyByBooster { get; init; } = new();

    // For how long the cells around an effect stay closed.
    public float BombBusyTime { get; init; }

    public float TntExplosionBusyTime { get; init; }

    public float ToadDestroyBusyTime { get; init; }

    public float IceBarDestroyBusyTime { get; init; }

    public float MetalBarDestroyBusyTime { get; init; }

    public float ShelfDestroyBusyTime { get; init; }

    public float GoldenScarabDestroyBusyTime { get; init; }

    public float SlotMachineDestroyBusyTime { get; init; }

    public float DynamiteBoxDestroyBusyTime { get; init; }

    public float MonkeyDestroyBusyTime { get; init; } = 1.1f;

    public float IvyDestroyDelay { get; init; } = 0.2f;

    public float TntShakeMechanicsDelay { get; init; } = 0.45f;

    public float CollectEventTileDelay { get; init; } = 0.4f;

    /// <summary>How matched tiles vanish.</summary>
    /// <param name="isManual">Whether the player made the match.</param>
    /// <param name="isFormingBooster">Whether it becomes a booster.</param>
    public TileDestroySettings GetMatchSetting(bool isManual, bool isFormingBooster)
    {
        // The booster flag is tested first, then who made the match: (false, true) gives
        // _autoMatchWithBoosterFormation, (true, false) gives _manualMatch.
        if (isFormingBooster)
            return isManual ? _manualMatchWithBoosterFormation : _autoMatchWithBoosterFormation;

        return isManual ? _manualMatch : _autoMatch;
    }
}
