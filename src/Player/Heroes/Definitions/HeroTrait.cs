/*
 * Gives races, classes and kindreds their common data and a common way to be built. The builder
 * stores each value as an action on the trait to come. Build lets the derived builder create the
 * object, which needs the id, and then runs the actions on it. After that the values can't be set
 * from outside, because the setters are private and only the nested builder reaches them.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Player.Heroes.Definitions;

/// <summary>
/// The features that races, classes and kindreds share: texts, an icon, and the weights with which a hero's stats grow at a new level.
/// </summary>
public interface IHeroTrait
{
    string id { get; }
    string nameId { get; }
    string descriptionId { get; }
    Sprite? icon { get; }
    int luckWeight { get; }
    int mightWeight { get; }
    int intelligenceWeight { get; }
    int regenerationWeight { get; }
    int vitalityWeight { get; }
    int dexterityWeight { get; }
}

/// <param name="kind">As the keys of its texts name it: "RACE", "KINDRED" or "CLASS".</param>
public abstract class HeroTrait(string id, string kind) : ObjectUnderProfiler, IHeroTrait
{
    public string id { get; } = id;
    public string nameId { get; } = ListTextKeys(id, kind)[0];
    public string descriptionId { get; } = ListTextKeys(id, kind)[1];
    public Sprite? icon { get; private set; }
    public int luckWeight { get; private set; }
    public int mightWeight { get; private set; }
    public int intelligenceWeight { get; private set; }
    public int regenerationWeight { get; private set; }
    public int vitalityWeight { get; private set; }
    public int dexterityWeight { get; private set; }

    /// <summary>
    /// The order counts: the constructor takes the first key as the name and the second as the
    /// description. Upper case is made without regard to the device's language, since a Turkish one
    /// would turn "i" into another letter and miss the key.
    /// </summary>
    internal static string[] ListTextKeys(string id, string kind) =>
        [$"default/ID_{id.ToUpperInvariant()}_{kind}_NAME", $"default/ID_{id.ToUpperInvariant()}_{kind}_DESC"];

    /// <typeparam name="TBuilder">The builder itself.</typeparam>
    public abstract class BuilderBase<TBuilder, TTrait>
        where TBuilder : BuilderBase<TBuilder, TTrait>
        where TTrait : HeroTrait
    {
        /// <summary>
        /// Run in the order of the calls, so the later of two values for the same property wins. An
        /// icon set after the configuration's values replaces theirs.
        /// </summary>
        private readonly List<Action<HeroTrait>> values = [];

        protected string id { get; private set; } = "";

        public TBuilder WithId(string id)
        {
            this.id = id;
            // Holds only if a derived builder names itself as TBuilder; with another type the cast
            // throws.
            return (TBuilder)this;
        }

        public TBuilder WithIcon(Sprite? icon) => With(trait => trait.icon = icon);

        public TBuilder WithLuckWeight(int weight) => With(trait => trait.luckWeight = weight);

        public TBuilder WithMightWeight(int weight) => With(trait => trait.mightWeight = weight);

        public TBuilder WithIntelligenceWeight(int weight) => With(trait => trait.intelligenceWeight = weight);

        public TBuilder WithRegenerationWeight(int weight) => With(trait => trait.regenerationWeight = weight);

        public TBuilder WithVitalityWeight(int weight) => With(trait => trait.vitalityWeight = weight);

        public TBuilder WithDexterityWeight(int weight) => With(trait => trait.dexterityWeight = weight);

        /// <summary>Picture and weights of one entry of a configuration.</summary>
        public TBuilder With(IHeroTraitsConfig config, int index, ISpritesSheet? pictures) =>
            WithIcon(pictures?.GetSpriteBy(config.GetIconNameAt(index)))
                .WithLuckWeight(config.GetLuckWeight(index))
                .WithMightWeight(config.GetMightWeight(index))
                .WithIntelligenceWeight(config.GetIntelligenceWeight(index))
                .WithRegenerationWeight(config.GetRegenerationWeight(index))
                .WithVitalityWeight(config.GetVitalityWeight(index))
                .WithDexterityWeight(config.GetDexterityWeight(index));

        /// <summary>
        /// May be called again: each call creates a new trait and applies the same values to it.
        /// </summary>
        public TTrait Build()
        {
            TTrait trait = Create();
            foreach (Action<HeroTrait> value in values)
                value(trait);
            return trait;
        }

        /// <summary>
        /// Must return a new object each time, since Build writes to it. Icon and weights are not
        /// yet set when the trait's constructor runs.
        /// </summary>
        protected abstract TTrait Create();

        private TBuilder With(Action<HeroTrait> value)
        {
            values.Add(value);
            return (TBuilder)this;
        }
    }
}
