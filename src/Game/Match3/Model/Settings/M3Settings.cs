using System.Text.Json.Serialization;
using Tilewind.Core.Extensions;
using Tilewind.Match3.Render;

namespace Tilewind.Match3.Model.Settings;

/// <summary>Timing and feel of the board; times are in seconds, speeds in cells a second.</summary>
public sealed partial class M3Settings
{
    public const string DiscoBallSkin = "DiscoBall";
    public const string SuperDiscoBallSkin = "SuperDiscoBall";

    [JsonInclude]
    private List<AutoBoosterSettlePriority> _autoBoosterSettlePriorities = [];

    [JsonInclude]
    private TextInk[] _scoreFontMaterials = [];

    [JsonInclude]
    private FireWorksEffectSettings _fireWorksEffectSettings = new();

    [JsonInclude]
    private BoltBoosterComboAnimSettings _boltBoosterComboAnimSettings = new();

    [JsonInclude]
    private BoltBoosterComboAnimSettings _boltRegularComboAnimSettings = new();

    [JsonInclude]
    private PropellerEffectSettings _propellerEffectSettings = new();

    [JsonInclude]
    private PropellerComboFlightEffectSettings _propellerComboFlightEffectSettings = new();

    private float _superDiscoBall = 1;

    /// <summary>Raised whenever <see cref="SuperDiscoBall"/> is set, also to the same value.</summary>
    public event Action? SuperDiscoBallChanged;

    /// <summary>How strong colour bombs are; more than 1 while an event boosts them.</summary>
    [JsonIgnore]
    public float SuperDiscoBall
    {
        get => _superDiscoBall;
        set
        {
            _superDiscoBall = value;
            SuperDiscoBallChanged?.Invoke();
        }
    }

    [JsonIgnore]
    public bool IsSuperDiscoBallActive => SuperDiscoBall > 1;

    public string GetDiscoBallSkin() => IsSuperDiscoBallActive ? SuperDiscoBallSkin : DiscoBallSkin;

    /// <summary>The record of an effect, or null when the effect has none of that type.</summary>
    public T? GetSettingsForEffect<T>(FxType fxType)
        where T : class
    {
        object? settings = fxType switch
        {
            FxType.BoltBoosterCombine => _boltBoosterComboAnimSettings,
            FxType.BoltRegularTileCombine => _boltRegularComboAnimSettings,
            FxType.PropellerFlight => _propellerEffectSettings,
            FxType.PropellerComboFlight => _propellerComboFlightEffectSettings,
            FxType.FireWorksFlight => _fireWorksEffectSettings,
            _ => null,
        };

        return settings as T;
    }

    public int GetAutoBoosterPriorityByType(AutoBoosterSettlePriorityType type)
    {
        foreach (AutoBoosterSettlePriority entry in _autoBoosterSettlePriorities)
        {
            if (entry.AutoBoosterSettlePriorityType == type)
                return entry.Priority;
        }

        return 0;
    }

    /// <summary>How a score for tiles of a colour is written, or null.</summary>
    public TextInk? GetScoreMaterial(TileKinds kind) =>
        kind > 0 && (int)kind <= _scoreFontMaterials.Length ? _scoreFontMaterials[(int)kind - 1] : null;

    public TextInk? GetRandomScoreMaterial() => _scoreFontMaterials.GetRandomItem();
}
