/*
 * Stores the shake presets of the board and of blockers in private serialized fields.
 * GetShakeParams maps a type to one board preset, while the two blocker presets bypass it and
 * leave as a pair through TileShakeSettings.
 */
using System.Text.Json.Serialization;
using Tilewind.Match3.Render;

namespace Tilewind.Match3.Model.Settings;

public sealed partial class M3Settings
{
    [JsonInclude]
    private ShakeSettings _blockerPositionShake = new();

    [JsonInclude]
    private ShakeSettings _blockerRotationShake = new();

    /// <summary>
    /// Serves each type that has no arm in GetShakeParams, undefined enum values included, so that
    /// method never throws for an unknown type.
    /// </summary>
    [JsonInclude]
    private ShakeSettings _defaultShake = new();

    [JsonInclude]
    private ShakeSettings _bombShake = new();

    [JsonInclude]
    private ShakeSettings _verticalBoosterShake = new();

    [JsonInclude]
    private ShakeSettings _horizontalBoosterShake = new();

    [JsonInclude]
    private ShakeSettings _tuktukShake = new();

    [JsonInclude]
    private ShakeSettings _boltBombShake = new();

    [JsonInclude]
    private ShakeSettings _boltBoltShake = new();

    [JsonInclude]
    private ShakeSettings _bombBombShake = new();

    /// <summary>
    /// A further preset needs both a field with JsonInclude and an arm in GetShakeParams; with the
    /// field alone, its values load but callers still get _defaultShake.
    /// </summary>
    [JsonInclude]
    private ShakeSettings _dynamiteBoxShake = new();

    /// <summary>Whether shakes move by whole units.</summary>
    public bool Snapping { get; init; }

    /// <summary>
    /// Starts true, whereas Snapping starts false.
    /// </summary>
    public bool FadeOut { get; init; } = true;

    /// <summary>How a blocker shakes that a hit doesn't remove: its place, and its turn.</summary>
    [JsonIgnore]
    public (ShakeSettings Position, ShakeSettings Rotation) TileShakeSettings => (_blockerPositionShake, _blockerRotationShake);

    /// <summary>How the board shakes.</summary>
    public ShakeSettings GetShakeParams(ShakeSettingsType type) => type switch
    {
        ShakeSettingsType.BoltBomb => _boltBombShake,
        ShakeSettingsType.BombBomb => _bombBombShake,
        ShakeSettingsType.Bomb => _bombShake,
        ShakeSettingsType.BoltBolt => _boltBoltShake,
        ShakeSettingsType.TukTuk => _tuktukShake,
        ShakeSettingsType.VerticalBooster => _verticalBoosterShake,
        ShakeSettingsType.HorizontalBooster => _horizontalBoosterShake,
        ShakeSettingsType.DynamiteBox => _dynamiteBoxShake,
        _ => _defaultShake,
    };
}
