/// <summary>How a card looks. The card itself is known below the screens.</summary>
internal static class BattleCardPictures
{
    extension(BattleCard card)
    {
        /// <summary>Of the skill, or else of the part that brings it.</summary>
        public Sprite? iconCard => new[] { card.name, card.skill.part.Live()?.name ?? "Unknown", "Unknown" }
            .Select(static name => IconCacheManager.GetIcon("GUI/BattleCard", name)).FirstOrDefault(static picture => picture != null);

        public Sprite? iconPosition => IconCacheManager.GetIcon("GUI/CommonIcon", "PositionCategoryIcon/" + card.skill.positionCategory);
    }
}
