/*
 * Fills the province window from two small private records instead of a province of the running
 * game, so the window can be shown with a fixed name, two incomes and the mark of a chapter's last
 * province.
 */
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.Windows;
using Viruzurive.Metagame.Warmode.ProvinceData;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Gallery.Pages.Campaign;

/// <summary>The window that shows what a province yields.</summary>
public sealed class ProvinceDataPage : WindowPage
{
    public override string name => "province-data";

    protected override void Open(Stage stage, Transform canvas)
    {
        ProvinceDataView view = Make<ProvinceDataView>(stage, "Metagame/UI/Dialogs/ProvinceInfoDialog", canvas);
        // In each income the number and its term belong together: 5 goes with the text for minutes
        // and 2 with the one for hours, so change them as a pair.
        view.FillWith(
            new Info(
                "provinces/ID_POST_FIELD_NAME",
                true,
                new Income("default/ID_RES1", stage.world.Picture("icon/silver/large"), "default/ID_INCOME_AT_MINUTES", 5, 144),
                new Income("default/ID_RES5", stage.world.Picture("icon/ore/large"), "default/ID_INCOME_AT_HOURS", 2, 18)
            )
        );
        view.Open();
    }

    private sealed record Info(string nameId, bool lastChapterProvince, IProvinceIncomeData? firstIncome, IProvinceIncomeData? secondSecond)
        : IProvinceInfo;

    private sealed record Income(string currencyNameId, Sprite? currencyIcon, string term, int timePerUnit, int limit) : IProvinceIncomeData
    {
        public string currencyDescriptionId => "";
    }
}
