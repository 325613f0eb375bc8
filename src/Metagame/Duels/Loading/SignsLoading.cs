using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Metagame.Duels.Loading;

internal static class SignsLoading
{
    private const string Name = "DuelSigns";

    /// <summary>Loads the icons of rules and bonuses. A battle shows them too, and by then the metagame is gone.</summary>
    public static ISpritesSheet LoadSigns(this IGameServicesProvider services)
    {
        if (services.Get<ISpritesSheet>(Name) is { } loaded)
            return loaded;
        ComponentLocator location = new PvpModeComponentsLocator().modifiersIconsSpriteSheet;
        SpritesSheet signs = new(services.Require<IAssetsProvider>(location.bundle).LoadAllAssets<Sprite>(location.path));
        services.Register(signs, Name, GameData.Common);
        return signs;
    }
}
