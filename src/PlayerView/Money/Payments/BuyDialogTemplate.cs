/*
 * Builds the window in which the player confirms a purchase, with one button for a film and one
 * for the price. The parts are made first, since InGamePaymentView requires them when it is
 * created, and the clicks are wired afterwards because their handlers belong to that view.
 */
namespace Viruzurive.PlayerView.Money.Payments;

internal sealed class BuyDialogTemplate : ViewTemplate<InGamePaymentView>
{
    public override string path => "Metagame/UI/Dialogs/BuyDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("BuyDialog", parent, width: 520);
        // Relies on the sign's first child carrying the Image, so a change in the order of the
        // sign's children would break this.
        Image sign = window.AddSign("gold").transform.children[0].sceneObject.Get<Image>();
        Label message = window.content.AddText(TextStyles.Message, align: new(.5f), wraps: true);
        Row buttons = window.AddButtons();
        Button films = buttons.transform.AddButton(ButtonKind.Second, "ui/ID_WATCH_FILM"),
            buy = buttons.transform.AddButton(ButtonKind.Price, "default/ID_COMPLETE_ACTION_FREE", name: "Buy");
        // The buy button holds both its own caption, used as the label for a free purchase, and
        // the icon and amount added below.
        Label free = buy.Label();
        Image icon = buy.transform.AddPlace("Icon", 34, 34).sceneObject.Add<Image>();
        Label amount = buy.transform.AddText(TextStyles.PriceButton, align: new(.5f), name: "Amount");
        InGamePaymentView view = window.top.Add(
            new InGamePaymentView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                message = message,
                amount = amount,
                freeLabel = free,
                currencyIcon = icon,
                sign = sign,
                adsButton = films,
            }
        );
        (films.clicked, buy.clicked) = (view.AdsClicked, view.BuyClicked);
        window.AddClose(view.Close);
        return window.top;
    }
}
