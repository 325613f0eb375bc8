using Viruzurive.Engine.Stages;
using Viruzurive.Game.Platform;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Packs;

namespace Viruzurive.Gallery.Pages.City;

/// <summary>Parcels in a town whose market stands.</summary>
public abstract class ParcelsPage(string pageName, params string[] packs) : TownPage(60)
{
    public override string name => pageName;

    protected override void Prepare(GamePlatform platform)
    {
        base.Prepare(platform);
        foreach (string pack in packs) platform.preferences.SetInMap("collection_shop", $"PPU_{pack}", "1");
    }

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        services.Require<IPacksShopController>().Activate([]);
        stage.Run(1.5f);
    }
}

public sealed class FirstParcelPage() : ParcelsPage("parcel", "ID_STARTER_PACK");

public sealed class EarlyParcelsPage() : ParcelsPage("parcels", "ID_STARTER_PACK", "ID_SPRING_PACK", "ID_SUMMER_PACK");

public sealed class LaterParcelsPage() : ParcelsPage("parcels-2", "ID_WATER_PACK", "ID_WINTER_PACK", "ID_EARTH_PACK");

public sealed class LastParcelsPage() : ParcelsPage("parcels-3", "ID_AIR_PACK", "ID_FALL_PACK", "ID_FIRE_PACK");
