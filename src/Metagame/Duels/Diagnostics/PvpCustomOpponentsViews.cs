/*
 * Holds the two windows with which a tester picks an opponent, along with the templates that build
 * them. The menu view turns its buttons into events, one for each way of finding an opponent. The
 * list view shows one row per id, reuses its rows between fillings, and passes a clicked row's id
 * to the callback of the latest filling. The templates create the view first and then bind the
 * buttons to its methods.
 */
using Viruzurive.Core.Lifetime;

namespace Viruzurive.Metagame.Duels.Diagnostics;

public interface IPvpCustomOpponentsMenuView
{
    event Action? OnRandomOpponentSelected;
    event Action? OnRangeOpponentSelected;
    event Action? OnTestOpponentSelected;
    event Action? OnTrueBotOpponentSelected;

    void Open();
}

/// <summary>
/// Holds no state of its own: the public methods are bound to the buttons by the template, and a
/// click without a listener does nothing.
/// </summary>
public sealed class PvpCustomOpponentsMenuView : Widget, IPvpCustomOpponentsMenuView
{
    public event Action? OnRandomOpponentSelected;
    public event Action? OnRangeOpponentSelected;
    public event Action? OnTestOpponentSelected;
    public event Action? OnTrueBotOpponentSelected;

    public void SelectRandomOpponent() => OnRandomOpponentSelected?.Invoke();

    public void SelectRangeOpponent() => OnRangeOpponentSelected?.Invoke();

    public void SelectTestOpponent() => OnTestOpponentSelected?.Invoke();

    public void SelectTrueBotOpponent() => OnTrueBotOpponentSelected?.Invoke();
}

internal sealed class PvpCustomOpponentsMenuTemplate : ViewTemplate<PvpCustomOpponentsMenuView>
{
    private const float Wide = 420;

    public override string path => "Metagame/UI/Diagnostics/PvpCustomOpponentsMenuView";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("PvpCustomOpponentsMenuView", parent, Wide);
        // The captions in these two windows are set as plain text, not through translation keys as
        // in the ranks window.
        window.AddTitle().text = "Whom to call on";
        PvpCustomOpponentsMenuView view = window.top.Add(
            new PvpCustomOpponentsMenuView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
            }
        );
        // The handlers are methods of the view, so the buttons can't be added before it exists.
        Add("Anybody", view.SelectRandomOpponent);
        Add("Somebody near my place", view.SelectRangeOpponent);
        Add("Any town", view.SelectTestOpponent);
        Add("The first duel's town", view.SelectTrueBotOpponent);
        window.AddClose(view.Close);
        return window.top;

        // Appends a button to the window's content, so the order of the calls is the order of the
        // buttons.
        void Add(string text, Action clicked) => window.content.AddButton(ButtonKind.Second, clicked: clicked).Label().text = text;
    }
}

public interface IPvpCustomOpponentsListView
{
    /// <param name="selectedCallback">Called with each choice until the list is filled anew.</param>
    void FillWith(IReadOnlyList<string> opponentsIds, CustomOpponentIdentifierSelectedDelegate selectedCallback);
    void Open();
}

public sealed class PvpCustomOpponentsListView : Widget, IPvpCustomOpponentsListView
{
    /// <summary>
    /// Rows created so far, shown or hidden. The list grows and doesn't shrink: surplus rows are
    /// hidden for later use.
    /// </summary>
    private readonly List<PvpCustomOpponentItem> items = [];
    /// <summary>
    /// Replaced on each filling. The rows call whatever is here at the time of the click.
    /// </summary>
    private CustomOpponentIdentifierSelectedDelegate? selected;

    /// <summary>
    /// Carries the id of the row whose info button was clicked.
    /// </summary>
    public event Action<string>? OnShowOpponentPvpProfile;

    public required Transform itemsContainer { get; init; }
    /// <summary>
    /// Creates a row inside the given container. The template passes its own AddItem, so the view
    /// needn't know how a row is built.
    /// </summary>
    public required Func<Transform, PvpCustomOpponentItem> itemTemplate { get; init; }

    public void FillWith(IReadOnlyList<string> opponentsIds, CustomOpponentIdentifierSelectedDelegate selectedCallback)
    {
        selected = selectedCallback;
        // Creates just the missing rows: with 3 rows and 5 ids it adds 2. If 2 ids come next,
        // nothing is added and the loop below hides the last 3.
        for (int i = items.Count; i < opponentsIds.Count; i++)
        {
            PvpCustomOpponentItem item = itemTemplate(itemsContainer);
            // Reads the row's label on the click instead of capturing an id here, because a reused
            // row stands for another id after the next filling.
            item.OnSelected += chosen => selected(chosen.label);
            item.OnInfo += asked => OnShowOpponentPvpProfile?.Invoke(asked.label);
            items.Add(item);
        }
        // Runs over the rows, not the ids, so rows left from a longer list are reached and hidden.
        for (int i = 0; i < items.Count; i++)
            if (i < opponentsIds.Count)
                items[i].label = opponentsIds[i];
            else
                items[i].ClearLabel();
    }
}

/// <summary>
/// One row of the list. It passes itself to its events, and the listener takes the id from its
/// label.
/// </summary>
public sealed class PvpCustomOpponentItem : ComponentUnderProfiler
{
    public event Action<PvpCustomOpponentItem>? OnSelected;
    public event Action<PvpCustomOpponentItem>? OnInfo;

    public required Label opponentIdLabel { get; init; }

    /// <summary>The item is visible once it has a label.</summary>
    public string label
    {
        get => opponentIdLabel.text;
        // Setting a label also shows the row, which brings back one hidden by ClearLabel.
        set => (opponentIdLabel.text, sceneObject.active) = (value, true);
    }

    /// <summary>
    /// Hides the row but leaves the text, so label still returns the former id until a new one is
    /// set.
    /// </summary>
    public void ClearLabel() => sceneObject.active = false;

    public void Select() => OnSelected?.Invoke(this);

    public void ShowInfo() => OnInfo?.Invoke(this);
}

internal sealed class PvpCustomOpponentsListTemplate : ViewTemplate<PvpCustomOpponentsListView>
{
    private const float Wide = 520,
        High = 600,
        RowHigh = 56;

    public override string path => "Metagame/UI/Diagnostics/PvpCustomOpponentsListView";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("PvpCustomOpponentsListView", parent, Wide, High);
        window.AddTitle().text = "Towns";
        CustomScrollRect list = window.content.AddList().Taking(share: 1);
        // The scroll list's content becomes the container for the rows, which are created when the
        // view is filled and not here.
        PvpCustomOpponentsListView view = window.top.Add(
            new PvpCustomOpponentsListView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                itemsContainer = list.content,
                itemTemplate = AddItem,
            }
        );
        window.AddClose(view.Close);
        return window.top;
    }

    /// <summary>
    /// Builds one row. The item is added before the buttons because both are bound to its methods.
    /// </summary>
    private static PvpCustomOpponentItem AddItem(Transform list)
    {
        Row row = list.AddListRow(RowHigh, "Opponent");
        PvpCustomOpponentItem item = row.sceneObject.Add(
            new PvpCustomOpponentItem { opponentIdLabel = row.transform.AddText(TextStyles.RowTitle).Taking(share: 1) }
        );
        row.transform.AddIconButton("button/round", "info", item.ShowInfo, "Info").Taking(36, 36);
        // A click on the row selects the opponent, while the round button added above asks for
        // information.
        row.sceneObject.AddClicking(new Button { image = null, clicked = item.Select });
        return item;
    }
}
