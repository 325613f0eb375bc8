using Viruzurive.Engine.Objects;
using Viruzurive.Game.Core.Services;

namespace Viruzurive.Game.Core.Screens;

/// <summary>Stands where the player arrives as long as there is no city and no war mode.</summary>
public sealed class UnbuiltRegimeView : MetagameView
{
    public static void Show(IGameServicesProvider services, GameData section) =>
        services.Register(new UnbuiltRegimeTemplate().Instantiate(services.Require<Transform>(SubsystemIdentity.UI_MANAGER)), section);
}
