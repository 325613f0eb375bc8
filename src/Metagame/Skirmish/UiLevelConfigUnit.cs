/*
 * Lets the player fill the places of one team from a list of hero cards. Build lays out the
 * places, the delete button and the list; Init has to follow, as it binds the clicks and the array
 * of ids. A click on a place makes it the active one, and a click in the list or on the delete
 * button writes into that place of the array. The cards are then redrawn from the array.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.Metagame.Skirmish;

/// <summary>Puts one team together, out of everybody there is: veterans and coats too.</summary>
public sealed class UiLevelConfigUnit : ComponentUnderProfiler
{
    private const float Gap = 8,
        ListHeight = 360;

    /// <summary>
    /// Stays empty until Init puts the caller's array here, so methods that index it, such as
    /// Change, would throw before that.
    /// </summary>
    private string[] _configUnits = [];

#pragma warning disable IDE1006 // Called so by everybody who listens.
    /// <summary>Raised when another place has been chosen for the next hero.</summary>
    public event Action<UiLevelConfigUnit>? onChanged;
#pragma warning restore IDE1006

    public required Transform unitRoot { get; init; }
    public required Button _deleteUnit { get; init; }
    public required IReadOnlyList<HeroCard> _teamUnits { get; init; }

    /// <summary>The place that the next chosen hero takes.</summary>
    public int ActiveUnitIndex { get; private set; }

    public static UiLevelConfigUnit Build(Transform parent, int places) =>
        Assembly
            .Run(() =>
            {
                // With 3 places the width is 3 * (HeroCard.Width + 8) + 40. The extra height of 60
                // has to hold the delete button of 32 and the two gaps of 8 between the rows.
                Column column = parent
                    .AddColumn(Gap, "Team")
                    .Taking(width: places * (HeroCard.Width + Gap) + 40, height: HeroCard.Height + ListHeight + 60);
                Row team = column.transform.AddRow(Gap, "Places").Taking(height: HeroCard.Height);
                HeroCard[] cards = [.. Enumerable.Range(0, places).Select(_ => HeroCard.Build(team.transform))];
                Button delete = column.transform.AddTool("Nobody here").Taking(height: 32);
                CustomScrollRect list = column.transform.AddCardList(new(HeroCard.Width, HeroCard.Height)).Taking(share: 1);
                column.sceneObject.Add(
                    new UiLevelConfigUnit
                    {
                        unitRoot = list.content,
                        _deleteUnit = delete,
                        _teamUnits = cards,
                    }
                );
                return column.sceneObject;
            })
            .Get<UiLevelConfigUnit>();

    /// <param name="ids">The ids of the team's heroes, empty for a free place. The array itself is changed when the player chooses.</param>
    public void Init(string[] ids)
    {
        // The array needs an entry for each card, since SetTeamUnit uses the card's slot as its
        // index.
        _configUnits = ids;
        for (int i = 0; i < _teamUnits.Count; i++)
        {
            // Each handler needs its own copy: the loop shares one i, which would equal
            // _teamUnits.Count by the time of a click.
            int slot = i;
            _teamUnits[i].clicked = () => OnUnitSelect(slot);
            SetTeamUnit(i);
        }
        foreach (HeroPropertiesSrc hero in GameService.HeroManager.heroes.Where(static hero => hero.character.Length > 0))
        {
            HeroCard card = HeroCard.Build(unitRoot);
            card.Show(hero, isChosen: false);
            card.clicked = () => OnUnitSelected(hero.id);
        }
        _deleteUnit.clicked = OnDeleteUnit;
    }

    public void Apply() => SetTeamUnit(ActiveUnitIndex);

    public void SetTeamUnit(int slot) =>
        _teamUnits[slot]
            .Show(
                _configUnits[slot].Length == 0 ? null : GameService.HeroManager.GetById(_configUnits[slot]),
                isChosen: slot == ActiveUnitIndex
            );

    public void OnUnitSelected(string heroId) => Change(heroId);

    public void OnDeleteUnit() => Change("");

    public void OnUnitSelect(int slot)
    {
        // The old place is redrawn only after the index has changed, because SetTeamUnit compares
        // with it. Going from 0 to 2, card 0 loses its mark and Apply then marks card 2.
        int before = ActiveUnitIndex;
        ActiveUnitIndex = slot;
        SetTeamUnit(before);
        Apply();
        onChanged?.Invoke(this);
    }

    /// <summary>
    /// The active place stays the same, so a second choice replaces the first, and onChanged isn't
    /// raised.
    /// </summary>
    private void Change(string heroId)
    {
        _configUnits[ActiveUnitIndex] = heroId;
        Apply();
    }
}
