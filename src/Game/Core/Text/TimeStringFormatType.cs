namespace Tilewind.Core.Text;

/// <summary>The units that a formatted duration may use.</summary>
[Flags]
public enum TimeStringFormatType
{
    Days = 1,
    Hours = 2,
    Minutes = 4,
    Seconds = 8,
    All = Days | Hours | Minutes | Seconds,
    Hms = Hours | Minutes | Seconds,
    Hm = Hours | Minutes,
}
