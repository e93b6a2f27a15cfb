using Google.FlatBuffers;
using Tilewind.Formats.Tables;

namespace FBConfig;

public partial struct FlatbufferConfig
{
    internal readonly T? ReadTable<T>(int field)
        where T : struct, IFlatbufferObject => __p.View<T>(field);
}
