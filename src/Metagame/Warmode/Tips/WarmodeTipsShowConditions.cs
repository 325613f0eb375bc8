/*
 * Decides whether a tip may be shown for a province. The answer comes through a callback and not
 * as a return value, since a question and a film may lie between. The composite asks its
 * conditions in the order given: whether the province has a tip at all, then whether the player
 * has a free one left or earns it with a film. Nothing here counts the tips that were watched; the
 * total is only read.
 */
using Viruzurive.Player.Ads;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Tips;

public delegate void WarmodeTipsShowConditionCheckedDelegate(bool satisfied);

public interface IWarmodeTipsShowCondition
{
    /// <param name="checkedCallback">Called once, perhaps after a question and a film.</param>
    void Check(IProvince province, WarmodeTipsShowConditionCheckedDelegate checkedCallback);
}

/// <summary>Checks all conditions one after the other, and stops at the first that fails.</summary>
public sealed class WarmodeTipsShowCompositeCondition(params IWarmodeTipsShowCondition[] conditions)
    : ObjectUnderProfiler,
        IWarmodeTipsShowCondition
{
    public void Check(IProvince province, WarmodeTipsShowConditionCheckedDelegate checkedCallback) => Check(0, province, checkedCallback);

    /// <summary>
    /// Each condition's callback starts the next index, so a later condition isn't even asked until
    /// the earlier one has agreed. Index equal to the length means that all have passed; an empty
    /// list is therefore satisfied at once.
    /// </summary>
    private void Check(int index, IProvince province, WarmodeTipsShowConditionCheckedDelegate checkedCallback)
    {
        if (index == conditions.Length)
            checkedCallback(true);
        else
            conditions[index]
                .Check(province, satisfied =>
                {
                    if (satisfied)
                        Check(index + 1, province, checkedCallback);
                    else
                        checkedCallback(false);
                });
    }
}

public sealed class HasProvinceTipCondition : ObjectUnderProfiler, IWarmodeTipsShowCondition
{
    public void Check(IProvince province, WarmodeTipsShowConditionCheckedDelegate checkedCallback) =>
        checkedCallback(province.tip is not null);
}

/// <summary>Lets the player see the first tips for free. After that each tip costs a film.</summary>
/// <param name="adsController">None where there are no films, and no more tips then.</param>
public sealed class HasUserAttemptsSeeTipsCondition(
    int freeAttemptsTotal,
    IWarmodeStorage warmodeStorage,
    IAdsController? adsController,
    IQuestionDialog questionDialog,
    IWaitDialog waitDialog
) : ObjectUnderProfiler, IWarmodeTipsShowCondition
{
    public void Check(IProvince province, WarmodeTipsShowConditionCheckedDelegate checkedCallback)
    {
        // With 3 free tips, totals of 0, 1 and 2 pass at once, and from 3 on a film is needed. The
        // question comes up only if a film is loaded, so the player isn't offered one that can't
        // start.
        if (warmodeStorage.tipsWatchedTotal < freeAttemptsTotal)
            checkedCallback(true);
        else if (adsController is not { rewardsAdsAvailable: true } || !adsController.IsRewardAdLoaded(Placement.WarmodeTips))
            checkedCallback(false);
        else
            questionDialog.ShowQuestionId("default/ID_SHOW_WARMODE_TIP_QUESTION", yes =>
            {
                if (!yes)
                    checkedCallback(false);
                else
                    adsController.ShowRewardedAd(Placement.WarmodeTips, watched =>
                    {
                        // Closed before the answer is passed on, so that whatever the callback
                        // opens doesn't meet this dialog.
                        waitDialog.Close();
                        checkedCallback(watched);
                    });
            });
    }
}
