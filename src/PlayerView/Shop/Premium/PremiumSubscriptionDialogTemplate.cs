/*
 * Builds the subscription window in code, from top to bottom: title, store notice, daily income, a
 * scrolling description, the trial line and the buy button. The parts that change later are handed
 * to a PremiumSubscriptionView, which fills them when the window is shown.
 */
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Premium;

internal sealed class PremiumSubscriptionDialogTemplate : ViewTemplate<PremiumSubscriptionView>
{
    private const float IconSize = 76;

    public override string path => "Metagame/UI/Dialogs/PremiumSubscriptionDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("PremiumSubscriptionDialog", parent, width: 560);
        window.AddTitle("shop/ID_PREMIUM_TITLE");
        StoreNotice notice = window.content.AddStoreNotice();
        // 76 + 40 = 116 high: the icon and 40 more for the amount below it.
        Row income = window.content.AddRow(40, "Income").Taking(height: IconSize + 40);
        income.alignment = new(.5f);
        // SetPerDayIncome fills these in order and drops what exceeds them, so a third currency
        // needs a third label here.
        PremiumSubscriptionIncomeLabel[] labels = [AddIncome(income.transform), AddIncome(income.transform)];
        CustomScrollRect info = window.content.AddList(name: "About").Taking(height: 78);
        info.content.sceneObject.Get<Column>().margins = new(28, 8);
        Label about = info.content.AddText(TextStyles.Message with { Size = 20 }, "shop/ID_PREMIUM_ABOUT", new(.5f), wraps: true);
        // The whole object is handed to the view, which switches it on only when a trial is
        // available.
        Label trial = window.content.AddText(TextStyles.Heading with { Size = 20 }, "shop/ID_PREMIUM_TRIAL", new(.5f));
        Row bottom = window.content.AddRow().Taking(height: KitButtons.Height);
        Button buy = bottom.transform.AddButton(ButtonKind.Price, "shop/ID_PREMIUM_BUY");
        // Created after the parts, because its required properties take them at construction.
        PremiumSubscriptionView view = window.top.Add(
            new PremiumSubscriptionView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                storeNotice = notice,
                freeSubscriptionItem = trial.sceneObject,
                priceLabel = buy.Label().Get<LocalizedText>(),
                priceInfo = about.Get<LocalizedText>(),
                incomeLabels = labels,
                infoScrollRect = info,
            }
        );
        // Set only now, because the view itself needs the button's label first.
        buy.clicked = view.ActivateSubscriptionButtonClicked;
        window.AddClose(view.Close);
        return window.top;
    }

    /// <summary>
    /// Leaves the icon and the amount without content; PremiumSubscriptionIncomeLabel.FillWith
    /// supplies both.
    /// </summary>
    private static PremiumSubscriptionIncomeLabel AddIncome(Transform row)
    {
        Column column = row.AddColumn(4, "Income").Taking(width: 120);
        column.fillsAcross = false;
        column.alignment = new(.5f);
        Image icon = column.transform.AddPlace("Icon", IconSize, IconSize).sceneObject.Add<Image>();
        Label amount = column.transform.AddText(TextStyles.Heading, align: new(.5f));
        return column.sceneObject.Add(new PremiumSubscriptionIncomeLabel { currencyIcon = icon, currencyAmount = amount });
    }
}
