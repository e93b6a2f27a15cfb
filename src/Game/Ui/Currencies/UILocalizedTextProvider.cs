using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Currencies;

/// <summary>Exposes the label that receives a template's text.</summary>
public sealed class UILocalizedTextProvider : QzvComponent
{
    [Authored]
    internal LocalizedTextPro _localizedText = null!;
}
