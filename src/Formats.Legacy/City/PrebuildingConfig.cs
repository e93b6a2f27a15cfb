using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.City;

[Message]
public partial class PrebuildingConfig : BuildingConfig
{
}
