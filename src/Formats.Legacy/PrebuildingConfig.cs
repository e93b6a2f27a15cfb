using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy;

[Message]
public partial class PrebuildingConfig : BuildingConfig
{
}
