/*
 * Makes one button for each choice and keeps the buttons by id. A click only calls the given
 * action with that id: the mark moves when the owner calls Mark, as HeightEditor.ChooseModel does.
 */
namespace Viruzurive.Gallery.Editors;

/// <summary>A list of names that scrolls, with the chosen one marked.</summary>
public sealed class ChoiceList
{
    private const float RowHeight = 30;

    private readonly Dictionary<string, Button> rows = [];

    public ChoiceList(Transform place, IEnumerable<(string Id, string Words)> choices, Action<string> chosen)
    {
        CustomScrollRect list = place.AddList(2);
        list.sceneObject.rectangle.Stretch();
        list.Get<Image>().sprite = null;
        foreach ((string id, string words) in choices)
            rows[id] = list.content.AddTool(words, () => chosen(id), id).Taking(height: RowHeight);
    }

    public void Mark(string chosen)
    {
        // Setting each row also clears the former mark; an unknown id leaves none marked.
        foreach ((string id, Button row) in rows)
            row.ShowChosen(id == chosen);
    }
}
