/*
 * Tells IconPropertyView what is particular to coins: the model property to watch, the amount
 * owned, and how an arrival looks and sounds.
 */
namespace orvel.game;

/// <summary>The coins.</summary>
public sealed class GoldPropertyView : IconPropertyView
{
    protected override ModelPropKey Key => ModelPropKey.UserCash;

    protected override int Owned => User!.Cash;

    protected override int Digits => 6;

    protected override string Arrival => "gold_arrived";

    protected override float BurstSeconds => 1;

    protected override void PlaySound() => SoundManager.Instance?.GainCoins();
}
