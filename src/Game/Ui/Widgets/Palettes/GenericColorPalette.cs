using Tilewind.App.Contexts;

namespace Tilewind.Ui.Widgets.Palettes;

/// <summary>Colours by name, chosen where the screen is designed.</summary>
public sealed class GenericColorPalette : ContextedUiBehaviour
{
    private readonly Dictionary<string, Tint> _colorsMap = [];

    [field: Authored]
    public List<NamedColor> Colors { get; set; } = [];

    /// <summary>White, and a line in the log, for an unknown name.</summary>
    public Tint GetColor(string name)
    {
        LazyInit();
        if (_colorsMap.TryGetValue(name, out Tint color))
            return color;

        EngineLog.Error($"Color {name} not found", this);
        return Tint.White;
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _colorsMap.Clear();
        foreach (NamedColor color in Colors)
            _colorsMap.Add(color.Name, color.Color);
    }
}
