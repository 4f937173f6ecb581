namespace orvel.game;

/// <summary>The guests who may stand beside a level, each with a thing of their own.</summary>
public enum MixedCustomerType
{
    Monkey = 1,
    Cat,
    Rabbit,
    Dog,
    Fairy,
    Parrot,
    Deer,
    Bear,
    GrandMa,
    Sheep,
    Schnauzer,
    Lady,
}
