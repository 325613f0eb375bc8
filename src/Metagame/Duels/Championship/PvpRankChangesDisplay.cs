/*
 * Compares the player's rank with the one remembered from the last check and reports a fall with a
 * sound and a news dialog. The remembered season and rank live in this object, so one instance has
 * to serve successive checks. The closed delegate is called at once if there is nothing to report.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Duels.Ranks;
using Viruzurive.Player.Duels.Results;
using Viruzurive.Player.Duels.Seasons;

namespace Viruzurive.Metagame.Duels.Championship;

/// <summary>
/// Tells the player that his rank has fallen since the last check. A fall that comes with a new season isn't reported here.
/// </summary>
public sealed class PvpRankChangesDisplay(
    IActivePvpSeason season,
    IPvpRankInfo rank,
    IMessageDialog messageDialog,
    IInterpreter interpreter,
    IAudioPlayer audioPlayer
) : ObjectUnderProfiler, IPvpRankChangesDisplay
{
    /// <summary>
    /// Taken at construction, so the first check compares with the rank held at that moment.
    /// </summary>
    private int lastActiveSeason = season.seasonNo,
        previousRank = rank.rankNo;

    public event PvpRanksChangesDisplayShownDelegate? OnShown;

    public void Show(PvpRanksChangesDisplayClosedDelegate closedDelegate)
    {
        // A greater number is a worse rank: going from 5 to 7 within one season is a fall, from 7
        // to 5 is not. This must be worked out before the next line overwrites the remembered
        // values.
        bool hasFallen = season.seasonNo == lastActiveSeason && rank.rankNo > previousRank;
        (lastActiveSeason, previousRank) = (season.seasonNo, rank.rankNo);
        if (!hasFallen)
        {
            closedDelegate();
            return;
        }
        audioPlayer.PlaySound("battle_ui_defeat");
        messageDialog.ShowNews(
            string.Format(CultureInfo.InvariantCulture, interpreter.Translate("pvp/ID_RANK_DECREASED"), interpreter.Translate(rank.nameId)),
            () => closedDelegate()
        );
        OnShown?.Invoke();
    }
}
