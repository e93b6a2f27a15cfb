using Tilewind.Meta.Wallet;

namespace Tilewind.Tests.Meta.Wallet;

public class RewardAmountTests
{
    [Theory]
    [InlineData("life", 3, false, "")]
    [InlineData("bomb", 3, false, "x3")]
    [InlineData("regular", 500, false, "500")]
    [InlineData("life_inf", 90, false, "90")]
    [InlineData("regular", 99999, true, "99999")]
    [InlineData("regular", 123456, true, "123 K")]
    [InlineData("bomb", 2, true, "2")]
    public void Amounts_are_short(string uid, long amount, bool isUnitShort, string expected) => Assert.Equal(
        expected,
        isUnitShort
            ? RewardsAmountStringFormatDefinitions.GetUnitPrefixFormattedCurrency(uid, amount, localization: null)
            : RewardsAmountStringFormatDefinitions.LocalizeCurrencyCount(uid, amount, null, addXSignIfNeeded: true));
}
