/*
 * Shows one province's name and up to two incomes in a dialog. Callers reach it through the
 * interface: FillWith overwrites the whole content, and Open shows it.
 */
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.ProvinceData;

public interface IProvinceDataView
{
    void FillWith(IProvinceInfo info);
    void Open();
}

/// <summary>What a province of the player yields.</summary>
public sealed class ProvinceDataView : Widget, IProvinceDataView
{
    public required LocalizedText provinceName { get; init; }
    public required IncomePanel firstCurrencyPanel { get; init; }
    public required IncomePanel secondCurrencyPanel { get; init; }
    public required SceneObject noIncomeLabel { get; init; }
    public required SceneObject lastProvinceInfo { get; init; }

    public void FillWith(IProvinceInfo info)
    {
        provinceName.key = info.nameId;
        // The label stands in for the panels only when both incomes are null; one income alone
        // hides it.
        noIncomeLabel.active = info.firstIncome is null && info.secondSecond is null;
        lastProvinceInfo.active = info.lastChapterProvince;
        firstCurrencyPanel.ShowOrHide(info.firstIncome);
        secondCurrencyPanel.ShowOrHide(info.secondSecond);
    }
}
