using Tilewind.Core.Extensions;

namespace Tilewind.Ui.Currencies;

/// <summary>A gain or a loss of a currency: positive amounts get a plus sign.</summary>
public sealed class UICurrencyComponentWithSignedValue : UICurrencyBaseComponent
{
    [Authored]
    public bool IgnoreSign { get; set; }

    public override void SetValue(int value)
    {
        if (IgnoreSign)
            base.SetValue(value);
        else
            _number.Text = value.ToSignedValue();
    }
}
