/*
 * Feeds spoilt or oddly built bytes to the table reader and accepts two outcomes, a full read or
 * an InvalidDataException. One test serializes a filled form, damages a copy per seed and bounds
 * both the memory taken and the share of refusals. The other builds a well-formed file whose lists
 * point at the same parts again and again.
 */
using FBConfig;
using Google.FlatBuffers;
using Tilewind.Formats.Tables;
using Tilewind.Formats.Tests.Messages;

namespace Tilewind.Formats.Tests.Tables;

/// <summary>
/// A damaged file is refused as a whole, or every field of it can be read. The thorough run:
/// DAMAGED_INPUTS=100000 dotnet test tests/Formats.Tests --filter DamagedTableTests
/// </summary>
public sealed class DamagedTableTests
{
    /// <summary>A small file, and one that is larger than 64 KB.</summary>
    [Theory]
    [InlineData(typeof(GachaConfigDictT))]
    [InlineData(typeof(FlatbufferConfigDictT))]
    public void Damaged_file_is_refused_or_can_be_read(Type form)
    {
        // Typed delegates let an exception through as it is; MethodInfo.Invoke would wrap it, and
        // TryRead would no longer catch InvalidDataException.
        var write = form.GetMethod("SerializeToBinary")!.CreateDelegate<Func<byte[]>>(new MessageFiller().Create(form));
        var read = form.GetMethod("DeserializeFromBinary")!.CreateDelegate<Func<byte[], object>>();
        byte[] intact = write();
        int refused = 0;

        for (int seed = 0; seed < Damage.InputCount; seed++)
        {
            long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
            if (!TryRead(read, Damage.Apply(intact, seed)))
                refused++;

            long allocated = GC.GetAllocatedBytesForCurrentThread() - allocatedBefore;
            // Catches a damaged length that is believed and allocated: an intact file of 70,000
            // bytes allows 4.5 million.
            Assert.True(allocated < 1_000_000 + (50L * intact.Length), $"Input {seed} took {allocated} bytes of memory");
        }

        // At least a tenth must be refused and at least one input accepted, or one of the two
        // outcomes would go untested.
        Assert.InRange(refused, Damage.InputCount / 10, Damage.InputCount - 1);
    }

    /// <summary>Equal parts may be stored once, but a small file must not stand for billions of them.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(1000, false)]
    public void Parts_are_shared_within_reason(int uses, bool isValid)
    {
        var builder = new FlatBufferBuilder(256);
        Offset<PrizeProb> prize = PrizeProb.CreatePrizeProb(builder, win_weight: 1);
        // With 1000 uses, three lists of 1000 references take some 12 KB, but a walk would meet
        // 1000 * 1000 * 1000 prizes, twice over because both lists of the slot are the same one.
        VectorOffset prizes = GachaSlotPrizesConfig.CreateRegularVector(builder, Repeat(prize, uses));
        Offset<GachaSlotPrizesConfig> slot = GachaSlotPrizesConfig.CreateGachaSlotPrizesConfig(builder, prizes, prizes);
        VectorOffset slots = GachaPrizeConfig.CreateSlotsVector(builder, Repeat(slot, uses));
        Offset<GachaPrizeConfig> block = GachaPrizeConfig.CreateGachaPrizeConfig(builder, slotsOffset: slots);
        VectorOffset blocks = GachaConfig.CreatePrizesConfigFbVector(builder, Repeat(block, uses));
        builder.Finish(GachaConfig.CreateGachaConfig(builder, builder.CreateString("free_spin"), blocks).Value);
        byte[] file = builder.SizedByteArray();

        Exception? error = Record.Exception(() => TableFile.Open<GachaConfig>(file));

        Assert.Equal(isValid ? null : typeof(InvalidDataException), error?.GetType());
    }

    private static Offset<T>[] Repeat<T>(Offset<T> part, int uses)
        where T : struct => [.. Enumerable.Repeat(part, uses)];

    /// <summary>
    /// Any other exception escapes from here and fails the test.
    /// </summary>
    private static bool TryRead(Func<byte[], object> read, byte[] bytes)
    {
        try
        {
            read(bytes);
            return true;
        }
        catch (InvalidDataException)
        {
            return false;
        }
    }
}
