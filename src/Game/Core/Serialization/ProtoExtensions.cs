using System.Reflection;
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Core.Serialization;

public static class ProtoExtensions
{
    /// <summary>Empties the members of a saved state that end at this moment.</summary>
    public static void CleanFields(this object obj, string cleanTime)
    {
        foreach (PropertyInfo property in obj.GetType().GetProperties())
        {
            if (property.GetCustomAttribute<CleanableFieldAttribute>()?.CleanTime == cleanTime)
                property.SetValue(obj, null);
        }
    }
}
