using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Currencies;

/// <summary>A currency with a button and a name label.</summary>
public class UICurrencyBaseComponentWithName : UICurrencyBaseComponentWithButton
{
    [Authored]
    internal LocalizedTextPro _textName = null!;

    public virtual void SetName(string textId) => _textName.SetTextId(textId);
}
