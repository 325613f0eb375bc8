/*
 * Decides whether the tip for a province opens and reports the outcome through a callback. A first
 * showing has to pass the condition, which answers by callback too; a repeated one goes straight
 * to Show. Show fetches the window, fills it and opens it.
 */
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Tips;

/// <summary>
/// Gets false both when the condition refuses and when the window is missing.
/// </summary>
public delegate void WarmodeTipShowResultDelegate(bool wasShown);

/// <summary>Says after a lost battle what would win it.</summary>
public interface IWarmodeTip
{
    /// <param name="alreadyShown">Whether the tip has been shown since this battle. It then opens again without conditions.</param>
    void ShowFor(IProvince province, bool alreadyShown, WarmodeTipShowResultDelegate shownCallback);
}

public sealed class WarmodeTip(
    IWarmodeTipViewLoader viewLoader,
    IWarmodeTipsShowCondition condition,
    IWarmodeTipInfoBuilder infoBuilder,
    IWarmodeStorage warmodeStorage
) : ObjectUnderProfiler, IWarmodeTip
{
    private readonly KeptView<IWarmodeTipView> window = new(viewLoader.LoadView);

    public void ShowFor(IProvince province, bool alreadyShown, WarmodeTipShowResultDelegate shownCallback)
    {
        if (alreadyShown)
        {
            Show(province, shownCallback);
            return;
        }
        condition.Check(province, satisfied =>
        {
            if (!satisfied)
            {
                shownCallback(false);
                return;
            }
            Show(province, shownCallback);
            // A repeated showing returns earlier, so only tips that passed the condition are
            // counted.
            warmodeStorage.tipsWatchedTotal++;
        });
    }

    private void Show(IProvince province, WarmodeTipShowResultDelegate shownCallback) =>
        window.Use(
            shown =>
            {
                // Filled before it opens, so that the player doesn't see the texts of the previous
                // province.
                shown.FillWith(infoBuilder.BuildFrom(province));
                shown.Open();
                shownCallback(true);
            },
            missing: () => shownCallback(false)
        );
}
