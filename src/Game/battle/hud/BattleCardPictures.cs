/// <summary>How a card looks. The card itself is known below the screens.</summary>
internal static class BattleCardPictures
{
    extension(BattleCard card)
    {
        public Sprite? iconCard => IconCacheManager.GetIcon("GUI/BattleCard", card.name);
        public Sprite? iconPosition => IconCacheManager.GetIcon("GUI/CommonIcon", "PositionCategoryIcon/" + card.skill.positionCategory);
    }
}
