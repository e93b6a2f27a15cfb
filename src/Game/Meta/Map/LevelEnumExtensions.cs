using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Messages.Save.Events;

namespace Tilewind.Meta.Map;

/// <summary>The numbers under which the states of levels are saved.</summary>
public static class LevelEnumExtensions
{
    public static int ToInt(this LevelStage stage) => (int)stage;

    public static int ToInt(this LevelStateType type) => (int)type;

    public static int ToInt(this LeadStateType type) => (int)type;
}
