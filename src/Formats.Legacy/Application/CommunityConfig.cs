using Tilewind.Formats.Legacy.City;
using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Application;

[Message]
public partial class CommunityConfig : BuildingConfig
{
}
