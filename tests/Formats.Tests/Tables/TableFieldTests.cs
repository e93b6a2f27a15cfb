/*
 * Checks how generated tables treat their edge cases: absent fields, changes in place, lists read
 * as one block, lookup in sorted rows and rows without a key. Write and WriteReward pack a form
 * and read it directly from the builder's buffer, without going through TableFile.
 */
using FBConfig;
using Google.FlatBuffers;

namespace Tilewind.Formats.Tests.Tables;

public sealed class TableFieldTests
{
    [Fact]
    public void Absent_fields_have_no_value_and_cannot_be_changed_in_place()
    {
        // PlacementId stays null and PayerCap stays 0, so neither is stored in the row.
        AdPlacementConfig row = Write(new AdPlacementConfigT { Uid = "", NonPayerCap = 3 });
        AdGacha reward = WriteReward(null);

        Assert.Equal("", row.Uid);
        Assert.Equal(0, row.GetUidBytes()!.Value.Count);
        Assert.Null(row.PlacementId);
        Assert.Null(row.GetPlacementIdBytes());
        Assert.Null(row.GetPlacementIdArray());
        // A change in place needs bytes to overwrite. PayerCap has none and stays 0, while
        // NonPayerCap was stored as 3 and becomes 5.
        Assert.False(row.MutatePayerCap(5));
        Assert.True(row.MutateNonPayerCap(5));
        Assert.Equal((0, 5), (row.PayerCap, row.NonPayerCap));
        Assert.Null(reward.GetRangeBytes());
        Assert.Null(reward.GetRangeArray());
        Assert.False(reward.MutateRange(0, 1));
        // The object form turns an absent list into an empty one, unlike the array and byte
        // getters, which give null.
        Assert.Empty(reward.UnPack().Range!);
    }

    [Fact]
    public void Numbers_of_a_list_can_be_read_as_one_block()
    {
        AdGacha reward = WriteReward([1, 2, 3]);

        Assert.True(reward.MutateRange(2, 300));
        Assert.Equal([1, 2, 300], reward.GetRangeArray()!);
        // Four bytes per number, lowest first, without the length of the list: 300 is 1 * 256 +
        // 44, hence 44, 1, 0, 0.
        Assert.Equal(new byte[] { 1, 0, 0, 0, 2, 0, 0, 0, 44, 1, 0, 0 }, reward.GetRangeBytes()!.Value.ToArray());
    }

    [Fact]
    public void Sorted_rows_are_found_by_key()
    {
        string[] keys = ["b", "_", "B", "a"];
        var builder = new FlatBufferBuilder(256);
        Offset<CarrotConfig>[] carrots = Array.ConvertAll(
            keys, key => CarrotConfig.CreateCarrotConfig(builder, builder.CreateString(key)));
        // The keys come unsorted, and this call orders them by character code: B is 66, _ is 95, a
        // is 97 and b is 98. CarrotsByKey relies on that order.
        VectorOffset sorted = CarrotConfig.CreateSortedVectorOfCarrotConfig(builder, carrots);
        builder.Finish(CarrotsConfig.CreateCarrotsConfig(builder, builder.CreateString("default"), sorted).Value);
        CarrotsConfig row = CarrotsConfig.GetRootAsCarrotsConfig(builder.DataBuffer);

        Assert.Equal(["B", "_", "a", "b"], Enumerable.Range(0, row.CarrotsLength).Select(index => row.Carrots(index)?.Uid));
        Assert.All(keys, key => Assert.Equal(key, row.CarrotsByKey(key)?.Uid));
        // The missing keys fall before, between and behind the stored ones, and null finds nothing
        // instead of throwing.
        Assert.All(["", "A", "ab", "c", null], key => Assert.Null(row.CarrotsByKey(key)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Row_without_key_is_refused(bool hasOtherFields)
    {
        var form = new LivesConfigT { MaxLives = hasOtherFields ? 5 : 0 };

        var error = Assert.Throws<InvalidOperationException>(() => LivesConfig.Pack(new FlatBufferBuilder(256), form));

        // 4 is the byte position in the field directory, behind two entries of two bytes, and so
        // means the first slot, the key.
        Assert.Equal("FlatBuffers: field 4 must be set", error.Message);
    }

    /// <summary>
    /// Assert.Throws wants this exact type; a derived ArgumentNullException would fail the test.
    /// </summary>
    [Fact]
    public void Empty_entry_in_a_list_is_refused() =>
        Assert.Throws<ArgumentException>(() => new LivesConfigDictT { Values = [null!] }.SerializeToBinary());

    private static AdPlacementConfig Write(AdPlacementConfigT form)
    {
        var builder = new FlatBufferBuilder(256);
        builder.Finish(AdPlacementConfig.Pack(builder, form).Value);
        return AdPlacementConfig.GetRootAsAdPlacementConfig(builder.DataBuffer);
    }

    private static AdGacha WriteReward(List<int>? range)
    {
        var builder = new FlatBufferBuilder(256);
        builder.Finish(AdGacha.Pack(builder, new AdGachaT { Range = range }).Value);
        return AdGacha.GetRootAsAdGacha(builder.DataBuffer);
    }
}
