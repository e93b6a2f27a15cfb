using FBConfig;
using Google.FlatBuffers;

namespace Core.Configs;

/// <summary>Handles each table of the grouped file with the types of its rows.</summary>
public interface ITableVisitor
{
    void Visit<TRow, TRowT, TDict>(ConfigWrapper<TRow, TRowT, TDict> table)
        where TRow : struct, IFlatbufferConfig<TRowT>, IFlatbufferObject
        where TRowT : class
        where TDict : struct, IFlatbufferConfigDict<TRow, TRowT>, IFlatbufferObject;
}
