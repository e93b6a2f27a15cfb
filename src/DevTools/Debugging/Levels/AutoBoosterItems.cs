using System.Globalization;
using Tilewind.Core.Components;
using Tilewind.DevTools.Debugging.Kit;

namespace Tilewind.DevTools.Debugging.Levels;

/// <summary>A row of the level's debug menu: a booster, an input for a number, and a button.</summary>
internal sealed class AutoBoosterItems : QzvComponent
{
    private UiText _displayLabel = null!;
    private UiInputField _inputField = null!;

    /// <summary>The last number that was typed. A text that is no number leaves it as it is.</summary>
    public float Value { get; private set; }

    public UiButton ActionButton { get; private set; } = null!;

    public static AutoBoosterItems Create(DebugRows rows)
    {
        DebugRows line = rows.Line();
        return line.SceneObject.Add<AutoBoosterItems>(row =>
        {
            row._displayLabel = line.Label();
            row._inputField = line.Input("Amount");
            row.ActionButton = line.Button("Action", static () => { });
            row._inputField.Changed.Add(row.OnInputChanged);
        });
    }

    public void Setup(string boosterUid, string buttonLabel)
    {
        SceneObject.Name = _displayLabel.Text = boosterUid;
        ActionButton.Caption.Text = buttonLabel;
        ResetInputField();
    }

    public void ResetInputField() => _inputField.SetQuietly("");

    private void OnInputChanged(string text)
    {
        if (float.TryParse(text, CultureInfo.InvariantCulture, out float number))
            Value = number;
    }
}
