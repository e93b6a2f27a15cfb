/*
 * Looks up names in ConfigTypeRegistry.All, which must find rows and object forms by their exact
 * name, and pins the number of its types.
 */
using FBConfig;

namespace Tilewind.Formats.Tests.Tables;

public sealed class ConfigTypeRegistryTests
{
    /// <summary>
    /// Case counts, and a table's Dict is known only in its object form, with the T. An unknown
    /// name must give null.
    /// </summary>
    [Theory]
    [InlineData("AdPlacementConfig", true)]
    [InlineData("AdPlacementConfigT", true)]
    [InlineData("AdPlacementConfigDictT", true)]
    [InlineData("AdPlacementConfigDict", false)]
    [InlineData("adplacementconfig", false)]
    [InlineData("VIPProductsConfg", true)]
    [InlineData("ValuesDictT", true)]
    [InlineData("ValuesDict", false)]
    [InlineData("CarrotConfig", true)]
    [InlineData("QuestObjectiveConfig", true)]
    [InlineData("EndlessTreasureConfigItem", false)]
    [InlineData("ConfigsManifest", false)]
    [InlineData("JWT", true)]
    public void Overrides_can_name_rows_and_object_forms(string name, bool isKnown) =>
        Assert.Equal(isKnown ? name : null, ConfigTypeRegistry.All.GetValueOrDefault(name)?.Name);

    /// <summary>
    /// Adding or removing a registered type means changing this number.
    /// </summary>
    [Fact]
    public void No_type_is_missing() => Assert.Equal(383, ConfigTypeRegistry.All.Count);
}
