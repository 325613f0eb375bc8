using Viruzurive.Metagame.Pass.Window;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.Metagame.Pass.Guild;

internal sealed class GuildPassSellerTemplate : ViewTemplate<GuildPassSellerView>
{
    private const float Picture = 76;

    public override string path => "Metagame/UI/Dialogs/GuildPassSellerView";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("GuildPassSellerView", parent, width: 560);
        window.AddTitle("guild/ID_TITLE");
        StoreNotice notice = window.content.AddStoreNotice();

        Row stages = AddLine(window.content, "guild/ID_SALE_STAGES"),
            daily = AddLine(window.content, "guild/ID_SALE_DAILY"),
            chest = AddLine(window.content, "guild/ID_SALE_CHEST");
        Place(stages).AddPassPicture("hook", 64, 72).rectangle.Pin(new(.5f), Vector2.Zero, new(64, 72));
        Image chestIcon = Place(chest).AddPlace("Chest").Stretch().sceneObject.Add<Image>();
        Place(daily).AddIcon("hourglass", "/large").rectangle.Pin(new(.5f), Vector2.Zero, new(56));
        Transform words = daily.transform.children[1];
        Row money = words.AddRow(6, "Money").Taking(height: 30);
        (money.alignment, money.fillsAcross) = (new(0, .5f), false);
        money.transform.AddIcon("silver");
        Label silver = money.transform.AddText(TextStyles.RowTitle, name: "Silver");
        money.transform.AddIcon("gold");
        Label gold = money.transform.AddText(TextStyles.RowTitle, name: "Gold");

        BuyButton buy = window.AddButtons().transform.AddBuyButton();
        GuildPassSellerView view = window.top.Add(
            new GuildPassSellerView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                silverAmountLabel = silver,
                goldAmountLabel = gold,
                chestIcon = chestIcon,
                buyButton = buy,
                storeNotice = notice,
            }
        );
        buy.button.clicked = view.BuyGuildPass;
        window.AddClose(view.Close);
        return window.top;
    }

    private static Row AddLine(Transform content, string key)
    {
        Row line = content.AddRow(16, "Line").Taking(height: Picture);
        line.alignment = new(0, .5f);
        line.transform.AddPlace("Picture", Picture, Picture).sceneObject.Add(new LayoutItem { width = Picture, height = Picture });
        Column words = line.transform.AddColumn(4, "Words").Taking(height: Picture, share: 1);
        words.alignment = new(0, .5f);
        words.transform.AddText(TextStyles.Message, key, wraps: true);
        return line;
    }

    private static Transform Place(Row line) => line.transform.children[0];
}
