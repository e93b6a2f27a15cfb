using Google.FlatBuffers;

namespace Tilewind.Formats.Tables;

internal static class TableView
{
    public static T At<T>(int position, ByteBuffer buffer)
        where T : struct, IFlatbufferObject
    {
        T view = default;
        view.__init(position, buffer);
        return view;
    }
}
