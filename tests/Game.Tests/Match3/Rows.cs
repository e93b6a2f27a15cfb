/*
 * Holds configuration tables in memory, keyed by row type, and builds single rows for them. The
 * static factories pack an editable form into FlatBuffers bytes and read it back, so tests get
 * rows in the same binary form as a table file; With then stores them under their uids.
 */
using FBConfig;
using Google.FlatBuffers;
using Tilewind.Config;
using Tilewind.Formats.Tables;

namespace Game.Tests.Match3;

/// <summary>Configuration tables made of a few rows.</summary>
internal sealed class Rows : IConfig
{
    private readonly Dictionary<Type, object> _tables = [];

    public static AssistSystemConfig Assist(AssistSystemConfigT form) => Read<AssistSystemConfig>(
        builder => AssistSystemConfig.Pack(builder, form).Value);

    public static SystemConfig System(SystemConfigT form) => Read<SystemConfig>(
        builder => SystemConfig.Pack(builder, form).Value);

    public static MechanicTargetingConfig Targeting(MechanicTargetingConfigT form) => Read<MechanicTargetingConfig>(
        builder => MechanicTargetingConfig.Pack(builder, form).Value);

    public static BoosterConfig Booster(BoosterConfigT form) => Read<BoosterConfig>(
        builder => BoosterConfig.Pack(builder, form).Value);

    /// <summary>
    /// Replaces a table already stored for the same row type and returns the same object, so calls
    /// can be chained. Two rows with the same uid make ToDictionary throw.
    /// </summary>
    public Rows With<T>(params (string Uid, T Row)[] rows)
    {
        _tables[typeof(T)] = rows.ToDictionary(row => row.Uid, row => row.Row);
        return this;
    }

    /// <summary>
    /// Null when no table was given for the type, which is different from an empty table.
    /// </summary>
    public IDictionary<string, T>? Get<T>() => _tables.GetValueOrDefault(typeof(T)) as IDictionary<string, T>;

    /// <summary>
    /// Falls back to default(T) if the table or its "default" row is missing: null for a class, a
    /// zeroed value for a struct.
    /// </summary>
    public T TryGetDefaultFromDictionary<T>() => Get<T>() is { } rows && rows.TryGetValue("default", out T? row) ? row : default!;

    private static T Read<T>(Func<FlatBufferBuilder, int> pack)
        where T : struct, IConfigTable
    {
        FlatBufferBuilder builder = new(256);
        // The argument is evaluated first, so the row is packed before Finish writes the root
        // offset. SizedByteArray may only be called on a finished builder.
        builder.Finish(pack(builder));
        return TableFile.Open<T>(builder.SizedByteArray());
    }
}
