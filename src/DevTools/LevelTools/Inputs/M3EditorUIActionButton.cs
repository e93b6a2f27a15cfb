using Tilewind.Core.Components;

namespace Tilewind.DevTools.LevelTools.Inputs;

/// <summary>A button that names an editor action and its parameter.</summary>
public sealed class M3EditorUIActionButton : QzvComponent
{
    [Authored]
    internal UiInputField? _numberInputField;

    [Authored]
    internal CustomInputField? _customInputField;

    [Authored]
    internal int _parameter;

    public string ToolAction { get; set; } = "";

    /// <summary>The typed number if there is one, else the custom input's value, else the fixed parameter.</summary>
    public int ParameterNumber => int.TryParse(_numberInputField.OrNull()?.Text, out int typed)
        ? typed
        : _customInputField.OrNull()?.GetCurrentValue() ?? _parameter;

    public UiButton? GetButton() => SceneObject.Get<UiButton>();

    public void DebugSetToolActionFromObjectName() => ToolAction = SceneObject.Name;
}
