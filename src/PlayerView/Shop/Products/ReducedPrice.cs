using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Drawing;

namespace Viruzurive.PlayerView.Shop.Products;

/// <summary>
/// Shows on a card that it is cheaper: the old price struck out on a paper tag, the time for which it holds, and paler paper.
/// </summary>
public sealed class ReducedPrice : ComponentUnderProfiler
{
    private static readonly Vector4 reduced = new(1, .985f, .83f, 1);

    public required Image card { get; init; }
    public required SceneObject tag { get; init; }
    public required Label oldPrice { get; init; }
    public required SceneObject timerPlace { get; init; }
    public required TextTimerView timer { get; init; }

    /// <param name="price">The old price as a text; empty when there is no reduction.</param>
    /// <param name="isPrice">Whether the text is a price. A closed store writes in its place when it opens, which isn't struck out.</param>
    public void Show(string price, bool isPrice = true)
    {
        sceneObject.active = price.Length > 0;
        card.color = sceneObject.active ? reduced : Vector4.One;
        oldPrice.text = price;
        tag.active = isPrice;
        timerPlace.active = false;
    }

    public void Show(int price) => Show(price > 0 ? price.ToString(CultureInfo.InvariantCulture) : "");

    public void SetTime(int seconds)
    {
        timerPlace.active = seconds > 0;
        timer.time = seconds;
    }
}

internal static class ReducedPriceKit
{
    /// <param name="above">The distance of the tag from the card's lower edge.</param>
    /// <param name="format">The format of the remaining time. A narrow card has no room for words.</param>
    public static ReducedPrice AddReducedPrice(this Image card, float above, TextTimerView.Format format = TextTimerView.Format.Chars)
    {
        Row row = card.transform.AddRow(4, "Reduced").Free();
        row.alignment = new(0, .5f);
        row.sceneObject.rectangle.Pin(new(0, 0), new(12, above), new(card.rectangle.sizeDelta.X - 24, 28));
        Image tag = row.transform.AddPicture("mark/tag", 50, 26, "Tag");
        tag.sceneObject.Add(
            new Row
            {
                margins = new(17, 0, 7, 0),
                alignment = new(.5f),
                growsWide = true,
                leastSize = new(50, 0),
            }
        );
        Label old = tag.transform.AddText(TextStyles.Label, align: new(.5f));
        Image struck = tag.transform.AddPicture("mark/struck", name: "Struck").Free();
        struck.rectangle.Stretch(14, 6, 4, 6);
        Row time = row.transform.AddRow(1, "Time");
        time.growsWide = true;
        time.transform.AddPicture("icon/hourglass/small", 18, 18);
        Label left = time.transform.AddText(
            TextStyles.Label with
            {
                Size = 13.5f,
                Halo = Tint.Parse("#FFF6DC"), // it may stand on a picture
                HaloWidth = 1.4f,
            },
            align: new(0, .5f)
        );
        return row.sceneObject.Add(
            new ReducedPrice
            {
                card = card,
                tag = tag.sceneObject,
                oldPrice = old,
                timerPlace = time.sceneObject,
                timer = left.sceneObject.Add(new TextTimerView { format = format }),
            }
        );
    }
}
