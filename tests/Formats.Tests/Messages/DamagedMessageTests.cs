/*
 * Encodes a filled message, damages the bytes once per seed and reads each result, counting the
 * refusals and measuring the memory each input takes. Each pair of model and type in Messages runs
 * twice: with a single encoded message and with at least Large bytes. InvalidMessageException
 * alone counts as a refusal, so another exception leaves TryRead and fails the test.
 */
using Tilewind.Formats.Legacy;
using Tilewind.Formats.Messages.Level;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Tests.Messages;

/// <summary>
/// Damaged bytes are read or refused, but never end in another exception or in endless work. The thorough run:
/// DAMAGED_INPUTS=100000 dotnet test tests/Formats.Tests --filter DamagedMessageTests
/// </summary>
public class DamagedMessageTests
{
    private const int Large = 64 * 1024;

    public static TheoryData<Type, Type, int> Messages => new()
    {
        { typeof(LevelSerializer), typeof(PBLevel), 0 },
        { typeof(LevelSerializer), typeof(PBLevel), Large },
        { typeof(GameSerializer), typeof(PBPlayer), 0 },
        { typeof(GameSerializer), typeof(PBPlayer), Large },
        { typeof(RpcSerializer), typeof(CommandBatch), 0 },
        { typeof(RpcSerializer), typeof(CommandBatch), Large },
        { typeof(ConfigSerializer), typeof(IAPStoreMarketItemConfigDict), 0 },
        { typeof(ConfigSerializer), typeof(IAPStoreMarketItemConfigDict), Large },
    };

    [Theory]
    [MemberData(nameof(Messages))]
    public void Damaged_message_is_read_or_refused(Type modelType, Type type, int minSize)
    {
        var model = (TypeModel)Activator.CreateInstance(modelType)!;
        byte[] intact = CreateBytes(model, type, minSize);
        int refused = 0;

        for (int seed = 0; seed < Damage.InputCount; seed++)
        {
            long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();

            // Whatever Damage.Apply allocates counts too, since it runs between the two readings.
            if (!TryRead(model, type, Damage.Apply(intact, seed)))
                refused++;

            long allocated = GC.GetAllocatedBytesForCurrentThread() - allocatedBefore;
            // A length that damage made huge must not be allocated on trust, so the bound follows
            // the intact size: 65,536 bytes allow 4,276,800.
            Assert.True(allocated < 1_000_000 + (50L * intact.Length), $"Input {seed} took {allocated} bytes of memory");
        }

        // At least a tenth of the inputs must be refused and at least one must be read, or the run
        // would exercise only one of the two outcomes.
        Assert.InRange(refused, Damage.InputCount / 10, Damage.InputCount - 1);
    }

    /// <summary>Messages in a row merge into one, so a large file is a small one many times over.</summary>
    private static byte[] CreateBytes(TypeModel model, Type type, int minSize)
    {
        var bytes = new List<byte>();
        var filler = new MessageFiller();

        // The body runs once even for a minSize of 0.
        do
        {
            bytes.AddRange(model.Encode(filler.Create(type)));
        }
        while (bytes.Count < minSize);

        return [.. bytes];
    }

    private static bool TryRead(TypeModel model, Type type, byte[] bytes)
    {
        try
        {
            model.Deserialize(model.GetKeyImpl(type), null, new ProtoReader(bytes));
            return true;
        }
        catch (InvalidMessageException)
        {
            return false;
        }
    }
}
