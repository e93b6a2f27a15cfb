/*
 * Checks the keys that models give to types and what a model does with them. Serialize and
 * Deserialize take a key and handle the bare content of a value, with no type name or length
 * around it. The last test uses Encode and Decode, where the requested type decides whether the
 * bytes are accepted.
 */
using Tilewind.Formats.Messages.Level;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Rpc.Events;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Messages.Save.City;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Tests.Messages;

public class TypeModelTests
{
    /// <summary>
    /// A key means something only within its model: LevelState is 18 in GameSerializer and 140 in
    /// RpcSerializer. Types can share a key, as CommandBatch and GetLastLeaderboard do with 55, and
    /// a type that the model doesn't have gives -1.
    /// </summary>
    public static TheoryData<TypeModel, Type, int> Keys => new()
    {
        { new GameSerializer(), typeof(PBPlayer), 47 },
        { new GameSerializer(), typeof(LevelState), 18 },
        { new GameSerializer(), typeof(PBBuilding), 22 },
        { new GameSerializer(), typeof(PBAnsweredChallengeInfo), 7 },
        { new GameSerializer(), typeof(WeeklyLeaderboardState), 74 },
        { new GameSerializer(), typeof(CommandBase), -1 },
        { new RpcSerializer(), typeof(CommandBatch), 55 },
        { new RpcSerializer(), typeof(GetLastLeaderboard), 55 },
        { new RpcSerializer(), typeof(SocialUserInfo), 62 },
        { new RpcSerializer(), typeof(LevelState), 140 },
        { new RpcSerializer(), typeof(WeeklyLeaderboardState), 139 },
        { new RpcSerializer(), typeof(LifeAskData), 186 },
        { new LevelSerializer(), typeof(PBCell), 0 },
        { new LevelSerializer(), typeof(PBLevel), 6 },
        { new LevelSerializer(), typeof(PBTileParam), 9 },
    };

    [Theory]
    [MemberData(nameof(Keys))]
    public void Type_has_key(TypeModel model, Type type, int key) => Assert.Equal(key, model.GetKeyImpl(type));

    /// <summary>
    /// Key 52 writes the members of LevelState alone, so SourceUid is missing. Key 140 goes through
    /// the base: B2 06 02 wraps the two bytes of Stage in field 102, and 0A 01 61 adds SourceUid.
    /// Enumerations and pairs are written as messages of their own, and zeros are kept. Keys 187
    /// and -1 write nothing and throw nothing.
    /// </summary>
    public static TheoryData<int, object, string> KeyedForms => new()
    {
        { 52, new LevelState { Stage = 1, SourceUid = "a" }, "20 01" },
        { 140, new LevelState { Stage = 1, SourceUid = "a" }, "B2 06 02 20 01 0A 01 61" },
        { 105, (ResultType)7, "08 07" },
        { 154, MilestoneState.ToBeReached, "08 00" },
        { 111, new KeyValuePair<string, int>("a", 0), "0A 01 61 10 00" },
        { 147, new List<string> { "a", "" }, "0A 01 61 0A 00" },
        { 187, new PBPlayer { SaveNumber = 1 }, "" },
        { -1, new PBPlayer { SaveNumber = 1 }, "" },
    };

    [Theory]
    [MemberData(nameof(KeyedForms))]
    public void Value_is_written_and_read_by_key(int key, object value, string bytes)
    {
        var model = new RpcSerializer();
        var writer = new ProtoWriter();

        model.Serialize(key, value, writer);
        object? copy = model.Deserialize(key, null, new ProtoReader(Hex.Parse(bytes)));

        Assert.Equal(bytes, Hex.Of(writer.ToArray()));
        // Only the rows whose key stands for no type have empty bytes, and only there must the
        // read give null.
        Assert.Equal(bytes == "", copy == null);
    }

    [Fact]
    public void Answer_of_another_type_is_refused()
    {
        byte[] bytes = new RpcSerializer().Encode(new Resume());

        // The sub-type field in the bytes selects Resume although the base is asked for.
        Assert.IsType<Resume>(new RpcSerializer().Decode<CommandBase>(bytes));
        Assert.Throws<InvalidMessageException>(() => new RpcSerializer().Decode<CommandBatch>(bytes));
    }
}
