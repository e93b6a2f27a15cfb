using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Save;

/// <summary>The kinds of tasks of one day.</summary>
[Message]
public partial class LastTasksTypesPickedDto
{
    [Field(1)] public List<string>? LastTasksTypesPicked { get; set; }
}
