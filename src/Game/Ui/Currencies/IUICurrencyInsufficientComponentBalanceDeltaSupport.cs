using Tilewind.Meta.Wallet;

namespace Tilewind.Ui.Currencies;

/// <summary>A currency that counts from an earlier balance to the present one.</summary>
public interface IUICurrencyInsufficientComponentBalanceDeltaSupport
{
    /// <summary>While locked, the amount is shown without counting.</summary>
    void LockAnimation(bool locked);

    void EnablePulsationAnimation(bool enable);

    /// <summary>Sets the balance that the count starts from; null starts at the present amount.</summary>
    void SetupPreviousBalance(Balance? previousBalance);

    void SetupTimeDelay(float seconds);
}
