namespace Viruzurive.PlayerView.Shop.Products;

/// <summary>The parts from which all products' panels are built.</summary>
public static class ProductKit
{
    /// <summary>Adds the store's notice below the title of a window with prices in real money.</summary>
    public static StoreNotice AddStoreNotice(this Transform content)
    {
        Row notice = content.AddRow(10, "StoreNotice");
        notice.transform.AddPicture("mark/present");
        return notice.sceneObject.Add(new StoreNotice { text = notice.transform.AddText(TextStyles.Quiet).Get<LocalizedText>() });
    }

    public static BuyButton AddBuyButton(this Transform parent)
    {
        Button button = parent.AddButton(ButtonKind.Price, name: "Buy").WithoutLock();
        Image icon = button.transform.AddPlace("Icon", 28, 28).sceneObject.Add<Image>();
        icon.transform.SetAsFirstSibling();
        Image boy = button.transform.AddPicture("mark/courier/stands", name: "Courier").Free();
        boy.rectangle.Pin(new(0, 1), Vector2.Zero, boy.rectangle.sizeDelta);
        boy.rectangle.pivot = Vector2.Zero;
        boy.sceneObject.active = false;
        boy.sceneObject.Add(new Courier { image = boy, road = button.rectangle });
        return button.sceneObject.Add(
            new BuyButton
            {
                button = button,
                courier = boy.sceneObject,
                price = button.sceneObject.Add(
                    new ProductPricePanel
                    {
                        currencyPrice = button.Label(),
                        moneyPrice = button.Label(),
                        spriteIcon = icon,
                    }
                ),
            }
        );
    }

    /// <summary>Adds a buy button at the lower edge of a product's panel.</summary>
    public static BuyButton AddBuyButton(this Transform panel, float width)
    {
        BuyButton buy = panel.AddBuyButton();
        Row content = buy.Get<Row>();
        buy.sceneObject.rectangle.Pin(new(.5f, 0), new(0, 13), new(width, KitButtons.Height));
        (content.leastSize, content.mostSize) = (new(width, KitButtons.Height), new(width, KitButtons.Height));
        return buy;
    }

    /// <summary>Adds the word or the sign that says, beside an amount, what kind of thing it is.</summary>
    public static ProductTypePortrait AddProductType(this Row amount, float signSide)
    {
        Row type = amount.transform.AddRow(0, "Type");
        type.growsWide = true;
        Image sign = type.transform.AddPlace("Sign", signSide, signSide).sceneObject.Add<Image>();
        Label word = type.transform.AddText(TextStyles.Quiet, align: new(0, .5f), name: "Word");
        return type.sceneObject.Add(new ProductTypePortrait { iconImage = sign, labelText = word.Get<LocalizedText>() });
    }

    /// <summary>Adds a ribbon that hangs over the panel's upper edge.</summary>
    public static SceneObject AddRibbon(this Transform panel, string key, bool isQuiet = false)
    {
        Image label = panel.AddPicture(isQuiet ? "mark/badge/quiet" : "mark/badge", 90, 26, "Label").Free();
        label.rectangle.Pin(new(.5f, 1), new(0, 8), new(90, 26));
        label.sceneObject.Add(
            new Row
            {
                margins = new(12, 0),
                alignment = new(.5f),
                growsWide = true,
            }
        );
        label.transform.AddText(TextStyles.OnBadge, key, new(.5f));
        return label.sceneObject;
    }
}
