/*
 * Checks that Parameters keeps a separate set of values per type, so one name can hold both a
 * number and a text.
 */
using Tilewind.App.Audio;

namespace Tilewind.Tests.App.Audio;

public class ParametersTests
{
    [Fact]
    public void Values_of_different_types_may_bear_one_name()
    {
        Parameters parameters = new();
        parameters.AddInt("n", 1, rewrite: false);
        // Without rewrite a name already taken by the same type throws, and with it the value is
        // replaced. Reading a missing value gives the default, 0 for the float.
        Assert.Throws<ArgumentException>(() => parameters.AddInt("n", 2, rewrite: false));
        parameters.AddInt("n", 2, rewrite: true);
        parameters.AddString("n", "text", rewrite: false);

        Assert.Equal((2, "text"), (parameters.GetInt("n"), parameters.GetString("n")));
        Assert.Equal((false, 0f), (parameters.HasFloat("n"), parameters.GetFloat("n")));
        Assert.Contains("<[n] : [2]>", parameters.ToString(), StringComparison.Ordinal);
        parameters.ClearAll();
        Assert.True(parameters.IsEmpty());
    }
}
