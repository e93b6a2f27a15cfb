/*
 * Adds a chosen number of one booster, or of each configured booster, to the player's inventory.
 * The booster list is read from the configuration once, when the panel is built. A separate toggle
 * keeps the wheel setting in the preferences as 1 or 0.
 */
using Engine.Storage;
using FBConfig;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;

namespace Tilewind.DevTools.Debugging.Panels;

/// <summary>Adds boosters to the inventory.</summary>
internal sealed class DebugBPPanelController : DebugPanelController
{
    private const string GachaTriggerKey = "TriggerGachaSpinAfterIAP";
    /// <summary>
    /// Serves both as the starting count and as the step of the add and subtract control.
    /// </summary>
    private const int CountStep = 5;

    private int _numOfBoostersToAdd = CountStep;

    protected override void OnInit(DebugRows rows)
    {
        string[] boosters = [.. Config.Get<BoosterConfig>()!.Values.Select(static row => row.Uid)];
        UiDropDown boostersDropdown =
            rows.Choice("Booster", ["All boosters", .. boosters], static option => EngineLog.Info($"{option}"));
        DebugComponentAddSub.Init(rows, "Count", () => _numOfBoostersToAdd, count => _numOfBoostersToAdd = count, CountStep);
        rows.Button("Add boosters", () =>
        {
            // Option 0 is "All boosters", which shifts the others by one: option 3 stands for
            // boosters[2].
            foreach (string uid in boostersDropdown.Value == 0 ? boosters : [boosters[boostersDropdown.Value - 1]])
                Player.Inventory.AddBooster(uid, _numOfBoostersToAdd);
        });
        rows.Toggle(
            "Wheel after a purchase",
            Preferences.GetInt(GachaTriggerKey) == 1,
            static isOn => Preferences.Set(GachaTriggerKey, isOn ? 1 : 0));
    }
}
