/*
 * Writes one pack's data into the widgets of its card. PackPanel.FillWith is the entry: it sets
 * the texts and pictures of the parcel, then hands each product to its ProductPackPanel, the price
 * to the buy button and the skin to PackCoatSlip. The panels hold no state besides their widgets,
 * so the same card can be filled again when a sale ends.
 */
using System.Globalization;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.Heroes.Portraits;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Packs;

/// <summary>The panel of a pack: an open parcel with three things in it. Its object has the pack's id as its name.</summary>
public sealed class PackPanel : ComponentUnderProfiler
{
    private const string Pictures = "Metagame/Sprites/Packs/";

    public required LocalizedText header { get; init; }

    /// <summary>The parts of the parcel behind the things and in front of them.</summary>
    public required Image background { get; init; }
    public required Image front { get; init; }
    public required Image profitIcon { get; init; }
    public required Label profitText { get; init; }
    public required ProductPackPanel[] products { get; init; }
    public required BuyButton buyButton { get; init; }
    public required ReducedPrice reduced { get; init; }

    /// <summary>The slip that says that a skin comes with the pack.</summary>
    public required PackCoatSlip coat { get; init; }

    public void FillWith(IPackInfo info)
    {
        // The template's buy button reads this name on a click and passes it on as the pack's id,
        // so it must be set to the id exactly.
        sceneObject.name = info.packId;
        header.key = info.headerId;
        background.Lend($"{Pictures}{info.type}/back");
        front.Lend($"{Pictures}{info.type}/front");
        profitIcon.Lend($"{Pictures}Seals/{info.profit}");
        profitIcon.sceneObject.active = info.oldPrice is null; // it reckons with the usual price
        // The number of the profit value plus 2 is written: value 0 gives "×2", value 1 gives
        // "×3".
        profitText.text = string.Create(CultureInfo.InvariantCulture, $"×{(int)info.profit + 2}");
        for (int i = 0; i < products.Length; i++)
            products[i].FillWith(info.products[i]);
        buyButton.waits = info.waitingForPaymentEnd;
        buyButton.FillWith(info.price);
        // Without an old price an empty text is passed. The second argument is true only when the
        // price carries no refusal id.
        reduced.Show(info.oldPrice ?? "", info.price.refusalId.Length == 0);
        coat.Show(info.coat);
    }
}

public sealed class PackCoatSlip : ComponentUnderProfiler
{
    public required ImageAvatarView face { get; init; }
    public required LocalizedText text { get; init; }

    public void Show(IHero? coat)
    {
        sceneObject.active = coat is not null;
        // Without a skin the slip is hidden, and its face and text keep what they had.
        if (coat is null)
            return;
        coat.avatarResource.ConnectToPortrait(face);
        text.SetParameter("NAME", Localization.Loc(coat.nameId));
    }
}

public sealed class ProductPackPanel : ComponentUnderProfiler
{
    private const float Largest = 74;

    public required LocalizedText productTitle { get; init; }
    public required Image productIcon { get; init; }
    public required Label amount { get; init; }
    public required ProductTypePortrait productTypeIcon { get; init; }

    public void FillWith(IPackProductInfo info)
    {
        productTitle.SetParameter("amount", info.amount.ToString(CultureInfo.InvariantCulture));
        // Only amounts above 1 take the title key through ChestWords.AfterNumber; an amount of 1
        // uses the plain key.
        productTitle.key = info.amount > 1 ? ChestWords.AfterNumber(info.titleId) : info.titleId;
        productIcon.sprite = info.icon;
        // The icon keeps its proportions and its longer side becomes 74: a picture of 148 by 100
        // is shown at 74 by 50. Without an icon the size stays as it was.
        if (info.icon is { } picture)
            productIcon.rectangle.sizeDelta = picture.size * (Largest / Math.Max(picture.size.X, picture.size.Y));
        amount.text = info.amount.ToString(CultureInfo.InvariantCulture);
        info.typeIcon.ConnectTo(productTypeIcon);
    }
}
