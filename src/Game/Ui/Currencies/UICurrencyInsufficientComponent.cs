using Tilewind.Core.Extensions;
using Tilewind.Meta.Wallet;

namespace Tilewind.Ui.Currencies;

/// <summary>An amount that looks different while the player has less.</summary>
public class UICurrencyInsufficientComponent : UICurrencyBaseComponent
{
    /// <summary>Shown in place of the usual number while the player is short.</summary>
    [Authored]
    internal UiText? _insufficientNumber;

    protected string CurrencyUid { get; private set; } = "";

    /// <summary>The amount that is needed.</summary>
    protected int GoalNumber { get; private set; }

    protected Balance Balance { get; private set; } = new();

    public override void Setup(Sprite? icon, int value)
    {
        GoalNumber = value;
        base.Setup(icon, value);
    }

    public override void SetValue(int value)
    {
        base.SetValue(value);
        if (_insufficientNumber is not null)
            _insufficientNumber.Text = value.ToCurrency();
    }

    public virtual void SetupInsufficient(Balance balance, string currencyUid)
    {
        Balance = balance;
        CurrencyUid = currencyUid;
        CheckForInsufficient(null);
    }

    /// <summary>Compares again, with another balance if there is one.</summary>
    public virtual void CheckForInsufficient(Balance? newBalance)
    {
        Balance = newBalance ?? Balance;
        Highlight(Balance.GetCurrencyDelta(CurrencyUid) < GoalNumber);
    }

    /// <summary>Sets the amount to compare with. It can be called before the icon has loaded.</summary>
    internal void SetGoal(int amount) => GoalNumber = amount;

    protected void Highlight(bool isInsufficient)
    {
        _number.SceneObject.SetActive(!isInsufficient);
        _insufficientNumber.OrNull()?.SceneObject.SetActive(isInsufficient);
    }
}
