/*
 * Builds the window that tells what a province yields, with two income panels and two messages for
 * special cases. Build lays out the parts from top to bottom, hands them to the view and returns
 * the window's top object. AddIncomePanel makes one panel and connects its labels and icon to an
 * IncomePanel, which later fills them.
 */
using Viruzurive.PlayerView.Money;

namespace Viruzurive.Metagame.Warmode.ProvinceData;

internal sealed class ProvinceDataTemplate : ViewTemplate<ProvinceDataView>
{
    public override string path => "Metagame/UI/Dialogs/ProvinceInfoDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("ProvinceInfoDialog", parent, 500);
        // Has no text id, because the province's name is known only when the view is filled.
        Label title = window.AddTitle();
        // This message and the one about no income are both built here, and the view receives
        // their scene objects, so that it can switch them on and off whole.
        Label last = window.content.AddText(TextStyles.Message, "default/ID_LAST_PROVINCE_INFO", new(.5f), wraps: true, name: "Last");
        IncomePanel first = window.content.AddIncomePanel("First"),
            second = window.content.AddIncomePanel("Second");
        Label none = window.content.AddText(TextStyles.Message, "default/ID_NO_PROVINCE_INCOME", new(.5f), wraps: true, name: "None");
        Button close = window.AddButtons().transform.AddButton(ButtonKind.Main, "ui/ID_OK");
        // Created after the parts, which it takes as initial values. The closing button is
        // connected last, because its action is a method of the view.
        ProvinceDataView view = window.top.Add(
            new ProvinceDataView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                provinceName = title.Get<LocalizedText>(),
                firstCurrencyPanel = first,
                secondCurrencyPanel = second,
                noIncomeLabel = none.sceneObject,
                lastProvinceInfo = last.sceneObject,
            }
        );
        close.clicked = view.Close;
        return window.top;
    }
}

internal static class IncomePanels
{
    /// <summary>An icon, and beside it the currency's name over its pace and its limit.</summary>
    public static IncomePanel AddIncomePanel(this Transform parent, string name)
    {
        // With margins of 8 above and below, 56 remain for the two lines of text, so larger text
        // styles need a higher row.
        const float High = 72;
        Row row = parent
            .AddSurface("window/well", name)
            .Taking(height: High)
            .sceneObject.Add(
                new Row
                {
                    margins = new(14, 8, 14, 8),
                    gap = 14,
                    alignment = new(0, .5f),
                    fillsAcross = false,
                }
            );
        // The picture named here is only the first one, since IncomePanel.ShowWith fills the icon
        // with the province's own currency.
        Image icon = row.transform.AddIcon("silver", "/large");
        // Lets the image catch the pointer, as it carries the CurrencyIcon that is given the
        // currency's description.
        icon.blocksPointer = true;
        Column texts = row.transform.AddColumn(0, "Texts").Taking(share: 1);
        texts.growsHigh = true;
        Label currency = texts.transform.AddText(TextStyles.RowTitle, name: "Name");
        Row numbers = texts.transform.AddRow(12, "Numbers");
        numbers.alignment = new(0, .5f);
        // Time and limit have equal shares of the line, with the limit aligned to the far side.
        // Only the limit gets its text id here, because ShowWith sets nothing but its AMOUNT
        // parameter.
        Label time = numbers.transform.AddText(TextStyles.Quiet, name: "Time").Taking(share: 1),
            limit = numbers.transform.AddText(TextStyles.Quiet, "default/ID_INCOME_LIMIT", new(1, .5f), name: "Limit").Taking(share: 1);
        return row.sceneObject.Add(
            new IncomePanel
            {
                currencyIcon = icon.sceneObject.Add(new CurrencyIcon()),
                currencyName = currency.Get<LocalizedText>(),
                incomeTime = time.Get<LocalizedText>(),
                incomeLimit = limit.Get<LocalizedText>(),
            }
        );
    }
}
