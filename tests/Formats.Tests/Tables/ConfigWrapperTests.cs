/*
 * Checks the dictionary that LivesConfigWrapper lays over one table of a grouped config file, and
 * that the other grouped tables have such wrappers. CreateRows builds a form that holds little but
 * keys, Open turns it into bytes and reads them back through TableFile, and the wrapper is made
 * from the resulting row. CreateRow makes a single row in a buffer of its own, for setting and
 * comparing by hand.
 */
using Core.Configs;
using FBConfig;
using Google.FlatBuffers;
using Tilewind.Formats.Tables;
using Tilewind.Formats.Tests.Messages;

namespace Tilewind.Formats.Tests.Tables;

public sealed class ConfigWrapperTests
{
    /// <summary>In the order of configuration files: capitals, then '_', then small letters.</summary>
    private static readonly string[] s_keys = ["Default", "Level_2", "Level_a", "_", "default", "level10", "level9"];

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(7)]
    public void Exactly_the_rows_of_the_table_are_found(int count)
    {
        string[] keys = s_keys[..count];

        // With a count of 2, 'Default' and 'Level_2' have to be found and the other five keys
        // missed. 'm' sorts behind 'level9', past the end of even the full table.
        Assert.All(s_keys, key => Assert.Equal(keys.Contains(key), CreateRows(keys).TryGetValue(key, out _)));
        Assert.All(keys, key => Assert.Equal(key, CreateRows(keys)[key].Uid));
        Assert.False(CreateRows(keys).ContainsKey("m"));
    }

    [Fact]
    public void Rows_are_listed_in_table_order()
    {
        LivesConfigWrapper rows = CreateRows(s_keys);

        Assert.Equal(s_keys, rows.Keys);
        Assert.Equal(s_keys, rows.Values.Select(row => row.Uid));
        Assert.Equal(s_keys, rows.ToList().Select(pair => pair.Key));
        Assert.All(rows, pair => Assert.Contains(pair, rows));
        // The key exists but the pair holds another row, so a match of the key alone must not do.
        Assert.DoesNotContain(KeyValuePair.Create("default", CreateRow("default", 1)), rows);
    }

    [Fact]
    public void Table_that_the_file_lacks_is_empty()
    {
        var empty = new LivesConfigWrapper(default(FlatbufferConfig));

        Assert.Empty(empty);
        Assert.Equal("", empty.Hash);
        Assert.False(empty.ContainsKey("default"));
        // The indexer gives a row of defaults for an unknown key instead of throwing; ContainsKey
        // tells whether the row exists.
        Assert.Equal("", empty["default"].Uid);
        Assert.Equal(0, empty["default"].MaxLives);
    }

    [Fact]
    public void Row_that_is_set_replaces_the_one_of_the_file()
    {
        LivesConfigWrapper rows = CreateRows(s_keys);
        rows["default"] = CreateRow("default", 7);
        rows["new"] = CreateRow("new", 8);

        Assert.Equal(7, rows["default"].MaxLives);
        Assert.Equal(7, rows.Values.Single(row => row.Uid == "default").MaxLives);
        Assert.Equal(8, rows["new"].MaxLives);
        // 'new' can be looked up once it is set, yet the listing keeps to the keys of the file.
        Assert.Equal(s_keys, rows.Keys);
        Assert.Equal("level9", rows["level9"].Uid);
    }

    [Fact]
    public void Each_table_of_the_grouped_file_has_its_dictionary()
    {
        var form = (FlatbufferConfigT)new MessageFiller().Create(typeof(FlatbufferConfigT));
        FlatbufferConfig file = Open(form);
        Type[] wrappers =
        [
            .. typeof(GroupedTable).Assembly.GetTypes().Where(type => type.IsSealed && type.IsAssignableTo(typeof(GroupedTable))),
        ];

        Assert.Equal(68, wrappers.Length);
        Assert.All(wrappers, type =>
        {
            Type row = type.BaseType!.GenericTypeArguments[0];
            // The table is found by the name of its type, LivesConfig giving LivesConfigDictT;
            // Single fails on none or two.
            object table = typeof(FlatbufferConfigT).GetProperties()
                .Single(property => property.PropertyType.Name == row.Name + "DictT")
                .GetValue(form)!;
            var wrapper = (IFlatbufferWrapper)Activator.CreateInstance(type, file)!;

            Assert.Equal(row.Name + "Wrapper", type.Name);
            Assert.Equal(table.GetType().GetProperty("Hash")!.GetValue(table), wrapper.Hash);
        });
    }

    private static LivesConfigWrapper CreateRows(string[] keys)
    {
        var table = new LivesConfigDictT { Hash = "1", Values = [.. keys.Select(key => new LivesConfigT { Uid = key })] };
        return new LivesConfigWrapper(Open(new FlatbufferConfigT { Uid = "default", LivesConfig = table }));
    }

    private static FlatbufferConfig Open(FlatbufferConfigT row) =>
        TableFile.Open<FlatbufferConfigDict>(new FlatbufferConfigDictT { Values = [row] }.SerializeToBinary()).Values(0)!.Value;

    private static LivesConfig CreateRow(string uid, int maxLives)
    {
        var builder = new FlatBufferBuilder(256);
        builder.Finish(LivesConfig.Pack(builder, new LivesConfigT { Uid = uid, MaxLives = maxLives }).Value);
        return LivesConfig.GetRootAsLivesConfig(new ByteBuffer(builder.SizedByteArray()));
    }
}
