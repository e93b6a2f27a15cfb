/*
 * Gives a batch test its settings, read from the inputs at each access rather than stored.
 */
using Tilewind.Core.Components;
using Tilewind.Match3.Evaluation;

namespace Tilewind.DevTools.LevelTools.Inputs;

/// <summary>Collects the limits of a batch test of levels.</summary>
public sealed class M3EditorTestLevelsLimitPanel : QzvComponent
{
    [Authored]
    internal UiInputField _passesLimitInput = null!;

    [Authored]
    internal UiToggle _toggle = null!;

    [Authored]
    internal UiToggle _onlyDropItemLevels = null!;

    [Authored]
    internal UiDropDown _dropDownStatisticsType = null!;

    public int LimitValue => CustomInputField.ParseOrZero(_passesLimitInput.Text);

    /// <summary>
    /// The drop-down's index is looked up in the enum's values, which GetValues lists in the same
    /// order as the names that OnCreated fills in.
    /// </summary>
    public PickLogic PickLogic => Enum.GetValues<PickLogic>()[_dropDownStatisticsType.Value];

    public bool AllLevelsToggleValue => _toggle.IsOn;

    public bool OnlyDropItemLevelsToggleValue => _onlyDropItemLevels.IsOn;

    protected override void OnCreated()
    {
        _dropDownStatisticsType.SetOptions(Enum.GetNames<PickLogic>());
        // Uses the enum's number as a list index.
        _dropDownStatisticsType.Value = (int)PickLogic.UsefulMovesWin;
    }
}
