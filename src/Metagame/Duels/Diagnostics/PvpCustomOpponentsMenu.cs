/*
 * Lets a tester pick whom to fight and turns the choice into a search for that opponent.
 * PvpCustomOpponentSelector opens the menu, whose buttons either answer at once with a random
 * opponent or request a list of ids from the server. A click in that list reports the id together
 * with the type that goes with the button. The selector then uses the type to choose the finder's
 * method, and the finder answers the original caller.
 */
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Online;

namespace Viruzurive.Metagame.Duels.Diagnostics;

/// <summary>
/// Decides which method of the finder is used. Random comes without an id, User and Bot with one
/// from the server's list.
/// </summary>
public enum PvpOpponentType
{
    Random,
    User,
    Bot,
}

/// <param name="pvpOpponentId">The opponent's id; null for whomever the server finds.</param>
public delegate void CustomPvpOpponentSelectedDelegate(PvpOpponentType opponentType, string? pvpOpponentId);

public delegate void CustomOpponentIdentifierSelectedDelegate(string opponentId);

/// <summary>Lets a tester choose his opponent in a duel.</summary>
public interface IPvpCustomOpponentsMenu
{
    /// <param name="selectedCallback">Called with each choice.</param>
    void Show(CustomPvpOpponentSelectedDelegate selectedCallback);
}

public sealed class PvpCustomOpponentsMenu(
    IGameServerRequest request,
    IWaitDialog waitDialog,
    IMessageDialog messageDialog,
    ViewLoader<IPvpCustomOpponentsMenuView> menuLoader,
    ViewLoader<IPvpCustomOpponentsListView> listLoader
) : ObjectUnderProfiler, IPvpCustomOpponentsMenu
{
    private const int TimeoutSeconds = 60;

    private readonly KeptView<IPvpCustomOpponentsMenuView> menu = new(menuLoader.LoadView);
    private readonly KeptView<IPvpCustomOpponentsListView> list = new(listLoader.LoadView);
    /// <summary>
    /// The callback of the latest Show. The handlers read this field when they run, so they reach
    /// the present caller.
    /// </summary>
    private CustomPvpOpponentSelectedDelegate? selected;

    public void Show(CustomPvpOpponentSelectedDelegate selectedCallback)
    {
        selected = selectedCallback;
        // Handlers are attached in the load callback, not in the one that opens the menu. Attached
        // on each opening they would pile up on a kept view, and one click would be answered
        // several times.
        menu.Use(
            static shown => shown.Open(),
            loaded =>
            {
                loaded.OnRandomOpponentSelected += () => selected(PvpOpponentType.Random, null);
                // This list and the test list differ in the server method alone: both give User,
                // so their teams are requested in the same way. The true bots give Bot.
                loaded.OnRangeOpponentSelected += () => RequestList("pvp_async_get_range_opponents", PvpOpponentType.User);
                loaded.OnTestOpponentSelected += () => RequestList("pvp_async_get_test_opponents", PvpOpponentType.User);
                loaded.OnTrueBotOpponentSelected += () => RequestList("pvp_async_get_true_bots_opponents", PvpOpponentType.Bot);
            }
        );
    }

    /// <summary>
    /// Fetches ids and shows them. The kind isn't part of the answer, so it is carried along to the
    /// moment of the click.
    /// </summary>
    private void RequestList(string method, PvpOpponentType kind)
    {
        waitDialog.Open();
        request.Send(method, "", TimeoutSeconds, true, (success, json) =>
        {
            // Closed before the outcome is looked at, so neither the list nor the message appears
            // under an open wait dialog.
            waitDialog.Close();
            // A failed request, an unreadable answer and an empty list end in the same message, so
            // ShowList gets at least one id.
            if (success && ServerAnswer.TryRead(json, out string[]? ids) && ids.Length > 0)
                ShowList(ids, id => selected?.Invoke(kind, id));
            else
                messageDialog.ShowMessageId("pvp/ID_OPPONENT_NOT_FOUND", null);
        });
    }

    private void ShowList(string[] ids, CustomOpponentIdentifierSelectedDelegate selectedCallback) =>
        list.Use(shown =>
        {
            // Filled on each showing, since the view is kept and still holds the ids and the
            // callback of the last request.
            shown.FillWith(ids, selectedCallback);
            shown.Open();
        });
}

/// <summary>Asks the tester for an opponent, except for the first duel, which is the same for everybody.</summary>
public sealed class PvpCustomOpponentSelector(IPvpOpponentFinder opponentFinder, IPvpModeStorage storage, IPvpCustomOpponentsMenu menu)
    : ObjectUnderProfiler,
        IPvpOpponentSelector
{
    public void SelectOpponent(PvpOpponentFoundDelegate selectedCallback)
    {
        // Before the starting tutorial is completed the menu is skipped and the usual search runs.
        if (!storage.startTutorialCompleted)
        {
            opponentFinder.SearchForOpponent(selectedCallback);
            return;
        }
        // The callback may come more than once, as the menu reports each choice, and every choice
        // starts a new search or request.
        menu.Show(
            (type, id) =>
            {
                if (type == PvpOpponentType.Random)
                    opponentFinder.SearchForOpponent(selectedCallback);
                else if (type == PvpOpponentType.User)
                    opponentFinder.RequestOpponentTeam(id!, selectedCallback);
                else
                    opponentFinder.RequestBotOpponentTeam(id!, selectedCallback);
            }
        );
    }
}
