using FBConfig;
using Google.FlatBuffers;

namespace Tilewind.Formats.Tables;

/// <summary>Makes rows of their own, outside of any file.</summary>
public static class RowForm
{
    private const int UsualSize = 256;

    public static TRow Pack<TRow, TRowT>(TRowT form)
        where TRow : struct, IFlatbufferObject, IFlatbufferConfig<TRowT>
        where TRowT : class
    {
        var builder = new FlatBufferBuilder(UsualSize);
        builder.Finish(TRow.PackForm(builder, form));
        var buffer = new ByteBuffer(builder.SizedByteArray());
        return TableView.At<TRow>(buffer.GetInt(0), buffer);
    }
}
