using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Common.Figures;

namespace Viruzurive.Gallery.Editors;

/// <summary>The list of all fighters at the left edge of an editor, with the chosen one marked.</summary>
public sealed class HeroList
{
    public const float Width = 250;

    private readonly Dictionary<string, Button> rows = [];

    /// <param name="below">Room that the list leaves free below it.</param>
    public HeroList(Transform canvas, float below, Action<HeroPropertiesSrc> chosen)
    {
        RectTransform place = canvas.AddPlace("Heroes");
        place.anchorMin = new(0, 0);
        place.anchorMax = new(0, 1);
        place.pivot = new(0, 1);
        place.offsetMin = new(8, 8 + below);
        place.offsetMax = new(8 + Width, -8);
        CustomScrollRect list = place.AddList(2);
        list.sceneObject.rectangle.Stretch();
        // Fighters who differ only in experience cast alike, so one of each kind is enough.
        foreach (
            HeroPropertiesSrc hero in GameService
                .HeroManager.heroes.OrderBy(static hero => hero.id, StringComparer.Ordinal)
                .Where(static hero => hero.character.Length > 0)
                .DistinctBy(static hero => (Seasoned.Read(hero.character).Person, hero.command1))
        )
            rows[hero.id] = list.content.AddTool(hero.id, () => chosen(hero)).Taking(height: 30);
    }

    public void Mark(string hero)
    {
        foreach ((string id, Button row) in rows)
            row.ShowChosen(id == hero);
    }
}
