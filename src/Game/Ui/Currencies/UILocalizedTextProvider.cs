using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Currencies;

/// <summary>Points whoever fills a template at the label that takes its text.</summary>
public sealed class UILocalizedTextProvider : QzvComponent
{
    [Authored]
    internal LocalizedTextPro _localizedText = null!;
}
