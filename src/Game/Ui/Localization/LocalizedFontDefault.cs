using Tilewind.Core.Components;

namespace Tilewind.Ui.Localization;

/// <summary>Holds the fonts that labels take for languages without a font of their own.</summary>
public sealed class LocalizedFontDefault : QzvComponent
{
    [Authored]
    internal LocalizedFont[] localizedFont = [];
}
