/*
 * Builds the window of best players in code: a title, a list of ten lines, and one more line
 * outside the list for the player's own record. Build makes the lines with AddLine and hands them
 * to the TopPlayersListView, which fills them later. The view starts hidden, and the close button
 * can be added only once the view exists.
 */
namespace Viruzurive.PlayerView.Profile.Records;

internal sealed class TopPlayersListTemplate : ViewTemplate<TopPlayersListView>
{
    /// <summary>
    /// This becomes the view's items.Count, so a table of 11 or more records also uses the line
    /// outside the list.
    /// </summary>
    private const int Lines = 10;
    private const float LineHeight = 40;
    private const float ListEdge = 8;

    /// <summary>
    /// Has to stay equal to the path in RecordsComponentsLocator, by which the loader asks for this
    /// window.
    /// </summary>
    public override string path => "Metagame/UI/Widgets/TopPlayersListView";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("TopPlayersListView", parent, 620);
        Label title = window.AddTitle();
        SceneObject list = window.content.AddSurface("window/well", "List").sceneObject;
        list.Add(
            new Column
            {
                margins = new(ListEdge),
                gap = 4,
                growsHigh = true,
            }
        );
        TopPlayerItem[] lines = [.. Enumerable.Range(0, Lines).Select(_ => AddLine(list.transform))];
        TopPlayersListView view = window.top.Add(
            new TopPlayersListView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                headerLabel = title.Get<LocalizedText>(),
                items = lines,
                userSpecialItem = AddLine(window.content, ListEdge),
            }
        );
        window.AddClose(view.Close);
        return window.top;
    }

    /// <param name="edge">The margin of a line outside the list. With it, the line's columns stand below those of the others.</param>
    private static TopPlayerItem AddLine(Transform list, float edge = 0)
    {
        Row row = list.AddListRow(LineHeight);
        // A line outside the list lacks the list's margin of 8, so edge adds it: 12 + 8 gives 20
        // on the left, the same as 8 + 12 for an inner line.
        row.margins = new(12 + edge, 2, 20 + edge, 2);
        Image own = row.transform.AddPicture("list/row/ready", name: "Own").Free();
        own.rectangle.Stretch();
        // Puts the highlight behind the texts, which are drawn after it.
        own.transform.SetAsFirstSibling();
        Label place = row.transform.AddText(TextStyles.RowTitle, align: new(.5f)).Taking(width: 48);
        Label name = row.transform.AddText(TextStyles.Body).Taking(share: 1);
        row.transform.AddIcon("cup", "/small");
        Label record = row.transform.AddText(TextStyles.RowTitle, align: new(1, .5f)).Taking(width: 80);
        return row.sceneObject.Add(
            new TopPlayerItem
            {
                placeLabel = place,
                cityNameLabel = name,
                recordValue = record,
                userSelection = own.sceneObject,
                userStyle = TextStyles.RowTitle,
                othersStyle = name.style,
            }
        );
    }
}
