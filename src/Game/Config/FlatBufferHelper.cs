using FBConfig;

namespace Tilewind.Config;

/// <summary>Turns lists of rows into plain collections.</summary>
public static class FlatBufferHelper
{
    /// <summary>The entries by their keys; of equal keys the last one counts.</summary>
    public static Dictionary<string, float> ToDict(Func<int, DictStringFloat?> accessor, int length)
    {
        Dictionary<string, float> entries = [];
        for (int i = 0; i < length; i++)
        {
            if (accessor(i) is { } entry)
                entries[entry.Key ?? ""] = entry.Value;
        }

        return entries;
    }
}
