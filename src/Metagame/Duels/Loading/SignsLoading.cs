using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Metagame.Duels.Loading;

internal static class SignsLoading
{
    /// <summary>The signs of rules and bonuses, for as long as that section is there.</summary>
    public static ISpritesSheet LoadSigns(this IGameServicesProvider services, GameData section = GameData.Metagame)
    {
        ComponentLocator location = new PvpModeComponentsLocator().modifiersIconsSpriteSheet;
        SpritesSheet signs = new(services.Require<IAssetsProvider>(location.bundle).LoadAllAssets<Sprite>(location.path));
        services.Register(signs, SubsystemIdentity.RELEASABLE, section);
        return signs;
    }
}
