/*
 * Describes a passive: an improvement with texts, icons, a weight for the draw and, if wanted, a
 * kindred or race to which it is limited. The builder gathers the values and is the way to create
 * one; the stat increases are added to the finished passive afterwards. When the passive is
 * applied, the base class asks it about each unit, and the limits decide.
 */
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Core.Pictures;

namespace Viruzurive.Player.Arenas.Draft;

/// <summary>A bonus that the player chooses during a run. It helps in every later battle of that run.</summary>
public interface IColliseumPassive : IColliseumImprovement
{
    string id { get; }

    /// <summary>How likely the passive is to be offered, compared with the others.</summary>
    int weight { get; }
    string nameId { get; }

    /// <summary>The passive's text, translated and with its numbers.</summary>
    string description { get; }
    IColliseumPassiveResource mainIcon { get; }
    /// <summary>
    /// Null where there is no such icon. The second can be there without the first.
    /// </summary>
    IColliseumPassiveResource? smallIcon1 { get; }
    IColliseumPassiveResource? smallIcon2 { get; }
    bool HasKindredLimitation();
    bool HasRaceLimitation();
}

public sealed class ColliseumPassive : ColliseumImprovement, IColliseumPassive
{
    /// <summary>
    /// NONE means that there is no limit. Only code inside this class can set them, which includes
    /// the builder.
    /// </summary>
    private Kindred.Name kindred,
        race;

    private ColliseumPassive() { }

    public required string id { get; init; }
    public required int weight { get; init; }
    public required string nameId { get; init; }
    public required string description { get; init; }
    public required IColliseumPassiveResource mainIcon { get; init; }
    public required IColliseumPassiveResource? smallIcon1 { get; init; }
    public required IColliseumPassiveResource? smallIcon2 { get; init; }

    public bool HasKindredLimitation() => kindred != Kindred.Name.NONE;

    public bool HasRaceLimitation() => race != Kindred.Name.NONE;

    /// <summary>
    /// Both limits must be met where both are set. With NOMADS as the kindred and NONE as the race,
    /// a nomad of any race gets the increases.
    /// </summary>
    protected override bool StatCanBeAppliedToUnit(Unit unit) =>
        (!HasKindredLimitation() || kindred == unit.kindred) && (!HasRaceLimitation() || race == unit.race);

    public sealed class Builder
    {
        private string id = "",
            nameId = "",
            description = "";
        private int weight;
        private Kindred.Name kindred,
            race;
        /// <summary>
        /// The passive's main icon may not be null, so the builder starts with a resource that has
        /// no sprite.
        /// </summary>
        private IColliseumPassiveResource mainIcon = new SpriteColliseumPassiveResource(null);
        private IColliseumPassiveResource? smallIcon1,
            smallIcon2;

        public Builder WithId(string id) => Set(this.id = id);

        public Builder WithKindred(Kindred.Name kindred) => Set(this.kindred = kindred);

        public Builder WithRace(Kindred.Name race) => Set(this.race = race);

        public Builder WithWeight(int weight) => Set(this.weight = weight);

        public Builder WithNameId(string nameId) => Set(this.nameId = nameId);

        public Builder WithDescription(string description) => Set(this.description = description);

        public Builder WithMainIcon(IColliseumPassiveResource mainIcon) => Set(this.mainIcon = mainIcon);

        public Builder WithSmallIcon1(IColliseumPassiveResource? smallIcon1) => Set(this.smallIcon1 = smallIcon1);

        public Builder WithSmallIcon2(IColliseumPassiveResource? smallIcon2) => Set(this.smallIcon2 = smallIcon2);

        /// <summary>
        /// Each call makes a new passive without stat increases, so the caller has to add them, or
        /// the passive does nothing.
        /// </summary>
        public ColliseumPassive Build() =>
            new()
            {
                id = id,
                weight = weight,
                nameId = nameId,
                description = description,
                mainIcon = mainIcon,
                smallIcon1 = smallIcon1,
                smallIcon2 = smallIcon2,
                kindred = kindred,
                race = race,
            };

        /// <summary>
        /// The value is already stored when this runs, because the assignment is evaluated as the
        /// argument. The method only returns the builder, so that calls can be chained.
        /// </summary>
        private Builder Set<T>(T _) => this;
    }
}
